using Game.Match;

namespace Game.Engine;

/// <summary>What the engine does differently from mode to mode. It reads this row and never asks for the mode itself.</summary>
public sealed record ModeRules
{
    private static readonly ModeRules Plain = new() { HasPresets = false, GivesFreeHits = false };
    private static readonly ModeRules Nets = new() { IsInNets = true, GivesFreeHits = false, StarHasOwnPresets = false, Timing = TimingBy.Batsman, Bat = BatBy.Nothing };
    private static readonly ModeRules Historical = new()
    {
        StarAlwaysBats = true,
        Timing = TimingBy.RequiredRate,
        Bat = BatBy.RequiredRate,
        LoftIsHarder = false,
        ComputerPacesItself = false,
    };

    private static readonly ModeRules Tutorial = new()
    {
        IsTutorial = true,
        GivesFreeHits = false,
        StarAlwaysBats = true,
        HasPresets = false,
        Timing = TimingBy.Batsman,
        LoftIsHarder = false,
    };

    private static readonly ModeRules Event = new() { TakesLoftRuleFromAfar = true };
    private static readonly ModeRules Tournament = Event with { HasTwoInnings = true };
    private static readonly ModeRules Season = Tournament with { TeachesBowling = true };
    private static readonly ModeRules QuickMatch = Tournament with { AlwaysShowsLengths = true };
    private static readonly ModeRules Versus = new() { HasThirdUmpire = false };
    private static readonly ModeRules Live = Versus with { ComputerOversteps = false };

    public enum TimingBy
    {
        RunRate,
        Batsman,
        RequiredRate,
    }

    public enum BatBy
    {
        RunRate,
        Nothing,
        RequiredRate,
    }

    /// <summary>No keeper and no fielders, and nobody is out.</summary>
    public bool IsInNets { get; private init; }

    /// <summary>The first lesson in batting: its balls are scripted, and it goes on while the match is held.</summary>
    public bool IsTutorial { get; private init; }

    public bool StarAlwaysBats { get; private init; }

    /// <summary>The player's presets choose his shots; else the tuning does.</summary>
    public bool HasPresets { get; private init; } = true;

    public bool StarHasOwnPresets { get; private init; } = true;

    /// <summary>What the windows of the timing meter go by.</summary>
    public TimingBy Timing { get; private init; }

    /// <summary>What the size of the bat goes by.</summary>
    public BatBy Bat { get; private init; }

    public bool LoftIsHarder { get; private init; } = true;

    /// <summary>How often a loft is caught may be set by the server.</summary>
    public bool TakesLoftRuleFromAfar { get; private init; }

    /// <summary>The player bowls too: his deliveries are remembered, and the computer's wickets are spread over its innings.</summary>
    public bool HasTwoInnings { get; private init; }

    /// <summary>A beginner's first match has a lesson in bowling.</summary>
    public bool TeachesBowling { get; private init; }

    /// <summary>The scale of lengths stays beside the pitch while the player bowls.</summary>
    public bool AlwaysShowsLengths { get; private init; }

    /// <summary>The computer's batsmen set themselves a target; else they have only the match's.</summary>
    public bool ComputerPacesItself { get; private init; } = true;

    public bool ComputerOversteps { get; private init; } = true;

    /// <summary>After a no-ball.</summary>
    public bool GivesFreeHits { get; private init; } = true;

    /// <summary>Another player doesn't wait for a close run-out to be looked at.</summary>
    public bool HasThirdUmpire { get; private init; } = true;

    public static ModeRules Of(GameMode mode) => mode switch
    {
        GameMode.PRACTICE => Nets,
        GameMode.LEGEND => Historical,
        GameMode.FTUE_LEGEND => Tutorial,
        GameMode.EVENT => Event,
        GameMode.SEASON => Season,
        GameMode.TOURNAMENTS => Tournament,
        GameMode.QUICK_MATCH or GameMode.LIVETOURNAMENT_EVENT => QuickMatch,
        GameMode.PVP => Versus,
        GameMode.LOBBY or GameMode.PVP_ESPORTS => Live,
        GameMode.NONE or GameMode.OFFLINE => Plain,
    };
}
