using Game.Data;

namespace Game.Match;

/// <summary>
/// What a match is: who plays whom, how long, for what target, where. A mode's screen fills it in and hands it
/// over through the profile manager before the match scene opens.
/// </summary>
public abstract class MatchDataBase
{
    /// <summary>The side that bats in the current innings.</summary>
    public int _PlayerTeamId;
    public int _OpponentTeamId;
    public bool _IsTestMatch;

    /// <summary>The target of the innings being played, as the mode shows it.</summary>
    public int _TargetScore;

    /// <summary>Overs × 6.</summary>
    public int _BallsToPlay;

    /// <summary>A name with "_Night" in it makes a night match.</summary>
    public string _StadiumSceneName = "";
    public bool _IsHomeGround;
    public bool _IsNightMode;
    public int _OpponentWicketLost;
    public int _OpponentPlayedBalls;

    /// <summary>The match starts fresh instead of going on from a saved one.</summary>
    public bool _IsNewMatch;

    /// <summary>The match goes on after a revive, so the pair at the crease keeps its figures.</summary>
    public bool _IsRevive;

    /// <summary>Seconds allowed for a timed match.</summary>
    public long _MatchTime;
    public int _BoosterPerMatch;

    /// <summary>Overs of the power play. When the first entry is -1 the user picks as many overs as the second says.</summary>
    public int[] _PowerPlay = [];

    /// <summary>What the user does in the current innings.</summary>
    public GamePlayMode _currentGamePlayMode;

    /// <summary>What the match asks of the user.</summary>
    public GamePlayMode _gamePlayMode;
    public Inning _matchInning = Inning.NONE;

    protected TeamDataContainer? mUserTeamContainer;
    protected TeamDataContainer? mAITeamContainer;

    public abstract TeamDataContainer? GetUserTeamInfo();

    public abstract TeamDataContainer? GetOppoTeamInfo();

    public abstract bool IsTestMatch();

    public abstract void CalculateAIScore();
}
