namespace Game.Match;

/// <summary>How the innings stands after a ball: what the rules of a mode decide on.</summary>
public struct GameRuleStruct
{
    public bool _IsOverFinished;

    /// <summary>Balls of the innings so far, wides and no-balls not counted.</summary>
    public int _ValidBallCnt;
    public bool _IsWicket;

    /// <summary>The side is all out.</summary>
    public bool _IsLastWicket;
    public int _TotalRun;
    public bool _IsSix;
    public bool _IsFour;

    /// <summary>The star's own figures; only historical matches have them.</summary>
    public int _RavloRun;
    public int _RavloBowlFaced;
    public bool _IsRavloOut;
}
