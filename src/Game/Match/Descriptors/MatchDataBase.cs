namespace Game.Match;

/// <summary>
/// What a match is: who plays whom, how long, for what target, where. A mode's screen fills it in and hands it
/// over through the profile manager before the match scene opens.
/// </summary>
public abstract class MatchDataBase
{
    private const int MostRunsOfBall = 6;
    private const int ShortNameLength = 3;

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

    /// <summary>The total with which the side that bats wins. Whatever is decided, is decided by this.</summary>
    public virtual int WinningTotal => _TargetScore;

    /// <summary>The first innings of two has nothing to chase, and a race has no end until both have batted.</summary>
    public virtual bool HasTarget => !(_gamePlayMode == GamePlayMode.BOTH && _matchInning == Inning.FIRST);

    /// <summary>The innings ends when its count of balls gets here.</summary>
    public virtual int LastBall => _BallsToPlay;

    /// <summary>What the host calls its ground, where clubs share a stadium; none for a match on neutral ground.</summary>
    public virtual string? GroundName => null;

    /// <summary>The same for both innings of a match, and for few other matches: a saved match is known by it.</summary>
    internal uint Identity =>
        ((uint)Math.Min(_PlayerTeamId, _OpponentTeamId) << 20) ^ ((uint)Math.Max(_PlayerTeamId, _OpponentTeamId) << 10) ^ (uint)_BallsToPlay;

    public abstract TeamDataContainer? GetUserTeamInfo();

    public abstract TeamDataContainer? GetOppoTeamInfo();

    public virtual bool IsTestMatch() => false;

    /// <summary>Works out the total that the player has to chase, in modes where the computer has batted unseen.</summary>
    public virtual void CalculateAIScore()
    {
    }

    /// <summary>How the match stands for the player after a ball.</summary>
    public virtual GameResult ResultAfter(GameRuleStruct innings)
    {
        var isOver = innings._IsLastWicket || innings._IsRavloOut || innings._ValidBallCnt >= LastBall;
        if (_gamePlayMode == GamePlayMode.BOTH && _matchInning == Inning.FIRST)
            return isOver ? GameResult.INNING_COMPLETE : GameResult.IN_PROGRESS;

        var playerBats = _currentGamePlayMode != GamePlayMode.BOWLING;
        if (innings._TotalRun >= WinningTotal)
            return playerBats ? GameResult.WON : GameResult.LOST;
        if (!isOver)
            return GameResult.IN_PROGRESS;
        if (innings._TotalRun == WinningTotal - 1)
            return GameResult.TIE;
        return playerBats ? GameResult.LOST : GameResult.WON;
    }

    /// <summary>The match goes on, but not even a six off every ball that is left would bring the batsmen level.</summary>
    public bool IsDecidedEarly(in GameRuleStruct innings) =>
        HasTarget && !IsWithinReach(WinningTotal - 1 - innings._TotalRun, LastBall - innings._ValidBallCnt);

    /// <summary>Whether sixes alone would bring so many runs.</summary>
    public static bool IsWithinReach(int runs, int balls) => runs <= MostRunsOfBall * balls;

    /// <summary>What a side that a player has put together himself is called.</summary>
    public static string OwnSideOf(string player) => $"{ShortNameOf(player)} XI";

    protected static void NameAfter(string player, TeamDataContainer team) =>
        (team._CountryShortName, team._DisplayName, team._JsersyDisplayName) = (ShortNameOf(player), OwnSideOf(player), OwnSideOf(player));

    /// <summary>The team of that id in the mode's table, marked as the player's own or not.</summary>
    protected static TeamDataContainer? TeamOf(int id, GameMode mode, bool isPlayers)
    {
        var team = StaticGameData.Instance.GetTeamInfo(id, mode);
        if (team == null)
            return null;
        team._GameMode = mode;
        team.mIsUserTeam = isPlayers;
        return team;
    }

    private static string ShortNameOf(string player) => player[..Math.Min(player.Length, ShortNameLength)].ToUpperInvariant();
}
