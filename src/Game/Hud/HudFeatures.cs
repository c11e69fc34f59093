namespace Game.Hud;

/// <summary>What the HUD of a mode has beyond the batsman's controls, the timing meter, the prompt and the pause.</summary>
[Flags]
public enum HudFeatures
{
    None = 0,

    /// <summary>Score bar, map, running buttons, skipping a replay, the sound of the crowd.</summary>
    Match = 1 << 0,

    /// <summary>The score of the star alone in place of both batsmen and the rates, and a card for each new bowler.</summary>
    StarsInnings = 1 << 1,

    /// <summary>The bowler's figures, and what each delivery was.</summary>
    BowlersFigures = 1 << 2,
    PowerPlayBadge = 1 << 3,

    /// <summary>All of the bar but the score makes way while the bowler runs in.</summary>
    SlidingBar = 1 << 4,
    Presets = 1 << 5,

    /// <summary>While he bowls the player sets the field and takes the catches.</summary>
    Fielding = 1 << 7,
    SettingsButton = 1 << 8,
    CountsNoBalls = 1 << 9,

    /// <summary>A pause that an advertisement caused ends with it.</summary>
    ResumesAfterAdverts = 1 << 10,

    /// <summary>One press blocks the ball, whichever way he steers the bat.</summary>
    DefendButton = 1 << 11,

    /// <summary>A rival bats at the same time: who is ahead stands in the place of the rates, and each ball of the over shows its booster.</summary>
    Race = 1 << 12,
}
