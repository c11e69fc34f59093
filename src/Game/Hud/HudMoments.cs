using static Game.Hud.HudPieces;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

/// <summary>What comes and goes on the HUD. A piece that the mode lacks, or that isn't for who the player is now, stays away.</summary>
[Flags]
internal enum HudPieces
{
    Nothing = 0,

    /// <summary>Asks the batsman for the next ball, or the bowler for his delivery.</summary>
    Prompt = 1 << 0,

    /// <summary>His side-steps and the kinds of shot.</summary>
    BatsmansControls = 1 << 1,
    PresetChoice = 1 << 2,
    TimingMeter = 1 << 3,
    Running = 1 << 4,
    Pause = 1 << 5,

    /// <summary>The score bar and the map.</summary>
    Scores = 1 << 6,
    FieldChoice = 1 << 7,
    SkipReplay = 1 << 8,

    /// <summary>What is there only while a ball is played.</summary>
    OfTheBall = BatsmansControls | PresetChoice | TimingMeter | Running | SkipReplay,
    Everything = ~0,
}

/// <summary>What is on the screen at each moment of a ball.</summary>
internal static class HudMoments
{
    public static readonly Dictionary<Event, (HudPieces Comes, HudPieces Goes)> Table = new()
    {
        [Event.BOWLER_READYTO_BOWL] = (Prompt | Pause | Scores | FieldChoice, OfTheBall),
        [Event.BOWLER_RUNNING] = (BatsmansControls, Prompt | FieldChoice),
        [Event.BOWLER_RELEASE_BALL] = (TimingMeter, PresetChoice),
        [Event.BALL_WENT_IN_FIELDING] = (Nothing, BatsmansControls),
        [Event.FIELDING_PICK_UP] = (Nothing, TimingMeter),
        [Event.CATCH_OUT] = (Nothing, Pause | Running),
        [Event.BOWLED_OUT] = (Nothing, Pause | Running),
        [Event.RUN_OUT] = (Nothing, TimingMeter | Pause | Running),
        [Event.UMPIRE_LBW_OUT] = (Nothing, TimingMeter | Pause),
        [Event.UMPIRE_LBW_NOTOUT] = (Nothing, TimingMeter | Pause),
        [Event.UMPIRE_SIGNAL_WIDE] = (Nothing, TimingMeter | Pause),
        [Event.THIRD_UMPIRE_SIGNAL] = (Nothing, TimingMeter | Pause),
        [Event.THIRD_UMPIRE_STATE] = (Nothing, TimingMeter | Running),
        [Event.GAME_IN_ACTION_REPLAY] = (SkipReplay, Everything),
        [Event.GAME_IN_ACTION_REPLY_OVER] = (Scores | Pause, OfTheBall),
    };
}
