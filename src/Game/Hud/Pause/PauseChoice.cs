namespace Game.Hud;

/// <summary>What can be asked for in the pause, by the number that its button reports.</summary>
internal enum PauseChoice
{
    Back = -1,
    Resume = 0,
    ResumeToo = 1,
    ScoreBoard = 2,
    Help = 3,
    Forfeit = 4,
    Exit = 5,
    AutoPlayPage = 6,
    Restart = 7,
    WagonWheel = 10,
    HawkEye = 11,
    Partnerships = 12,
    Manhattan = 13,
    BattingCard = 14,
    BowlingCard = 15,
    SettingsPage = 21,
    LeaveSettings = 22,
    StatisticsPage = 23,
    FirstAutoPlay = 100,
    LastAutoPlay = 105,
}
