namespace Game.Match;

/// <summary>What the match scene makes for a mode: the screens over the match, and what plays it. The rows stand in <c>ModeTable</c>.</summary>
public sealed class MatchSetup(string? canvas, Func<GamePlayBase>? makeGamePlay = null)
{
    private static readonly PerWorld<Dictionary<GameMode, MatchSetup>> Setups = new();

    private readonly PerWorld<Func<GamePlayBase>?> maker = new(() => makeGamePlay);

    public string? Canvas => canvas;

    /// <summary>Absent as long as the mode can't be played.</summary>
    public ref Func<GamePlayBase>? MakeGamePlay => ref maker.Value;

    public static void Define(Dictionary<GameMode, MatchSetup> table) => Setups.Value = table;

    public static MatchSetup Of(GameMode mode) => Setups.Value[mode];
}
