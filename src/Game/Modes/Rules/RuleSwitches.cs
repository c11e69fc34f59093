using Game.Presentation.CutScenes;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

/// <summary>In what the modes differ once a ball is dead. Everything else about it is the same in all of them.</summary>
public sealed record RuleSwitches
{
    /// <summary>Quick matches, tournaments and the season.</summary>
    public static readonly RuleSwitches FullMatch = new();

    public static readonly RuleSwitches OfflineLeague = new()
    {
        ReplayAfterCutScenes = Replays.None,
        ReviewsLbw = false,
        Screens = ScreenSet.Scoreboard,
        BeforeWalkIn = [],
    };

    public static readonly RuleSwitches Legendary = new()
    {
        BattingSideWins = [Ravlo_Victory_Gesture],
        FieldingSideWins = [Ravlo_Out, FilerderCelebration],
        FallsShort = [Ravlo_Out],
        Six = [],
        ReplayAfterCutScenes = Replays.All,
        ReviewsLbw = false,
        Screens = ScreenSet.None,
    };

    /// <summary>The rival bats on meanwhile, so nothing comes between two balls.</summary>
    public static readonly RuleSwitches Race = new()
    {
        HasCutScenes = false,
        ReplayAfterCutScenes = Replays.None,
        ReviewsLbw = false,
        Screens = ScreenSet.None,
    };

    public static readonly RuleSwitches Event = new()
    {
        ReviewsLbw = false,
        Screens = ScreenSet.None,
    };

    public enum Replays
    {
        None,

        /// <summary>Only a wicket after which the innings goes on.</summary>
        Wickets,
        All,
    }

    public enum ScreenSet
    {
        None,

        /// <summary>The choice of a batsman, and one scoreboard after each over.</summary>
        Scoreboard,

        /// <summary>The choice of batsmen and bowlers, both cards and the charts.</summary>
        Scorecards,
    }

    /// <summary>Without them there is no replay either: the next ball follows at once.</summary>
    public bool HasCutScenes { get; init; } = true;

    public TimelineType[] BattingSideWins { get; init; } = [Batsman_Win_Reaction, Fielder_Lose_Exit];

    public TimelineType[] FieldingSideWins { get; init; } = [Fielder_Match_Win_Reaction, Batsman_Lose_Exit];

    /// <summary>Shown instead when the fielding side wins with the striker not out.</summary>
    public TimelineType[]? FallsShort { get; init; }

    public TimelineType[] Tie { get; init; } = [Batsman_Lose_Reaction];

    public TimelineType[] Six { get; init; } = [Batsman_Celebration_Boundary];

    public TimelineType[] BeforeWalkIn { get; init; } = [Static_Cam_Anim];

    /// <summary>A run-out is never replayed.</summary>
    public Replays ReplayAfterCutScenes { get; init; } = Replays.Wickets;

    /// <summary>The replay of an lbw is followed by the path of the ball.</summary>
    public bool ReviewsLbw { get; init; } = true;

    public ScreenSet Screens { get; init; } = ScreenSet.Scorecards;
}
