namespace Game.Match;

/// <summary>A quick match, or one of a tournament.</summary>
public sealed class QMTModeMatchData() : TwoInningsMatchData(GameMode.QUICK_MATCH);
