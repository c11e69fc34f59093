namespace Game.Match;

/// <summary>What the match scene makes for a mode: the screens over the match, and what plays it. The rows stand in <c>ModeTable</c>.</summary>
public sealed class MatchSetup(string? canvas, Func<GamePlayBase>? makeGamePlay = null)
{
    private static Dictionary<GameMode, MatchSetup> setups = [];

    private readonly PerWorld<Func<GamePlayBase>?> maker = new(() => makeGamePlay);

    public string? Canvas => canvas;

    /// <summary>Absent as long as the mode can't be played.</summary>
    public ref Func<GamePlayBase>? MakeGamePlay => ref maker.Value;

    public static void Define(Dictionary<GameMode, MatchSetup> table) => setups = table;

    public static MatchSetup Of(GameMode mode) => setups[mode];
}
