namespace Game.Match;

/// <summary>
/// The fielding side's bowlers, who of them is bowling, and who bowls the next over: here anybody but the one who
/// bowled the last.
/// </summary>
public partial class BowlingLineup
{
    private const int Nobody = -1;
    private const int UsualKeeper = 1;

    public int _CurrBowlerIndex;
    public int _WicketKeeperIndex = Nobody;
    public Bowler[] _ListBowler = [];

    /// <summary>Who bowls by the fixed order of overs, in order of first appearance.</summary>
    public List<int> _List_BowlerIndex = [];

    protected readonly IGamePlay? gamePlay;
    protected readonly GameMode mode;

    /// <summary>The cricketer who has to bowl the next over.</summary>
    private int mFirstBowlerID;

    /// <summary>Bowlers of their own, without a match around them.</summary>
    public BowlingLineup(GameMode aGameMode, TeamDataContainer aTeam, int aCurrentBowlerId = Nobody)
        : this(null, aGameMode, aTeam, aCurrentBowlerId)
    {
    }

    public BowlingLineup(IGamePlay aGamePlayer, TeamDataContainer aTeam, int aCurrentBowlerId)
        : this(aGamePlayer, aGamePlayer.pGameMode, aTeam, aCurrentBowlerId)
    {
    }

    private BowlingLineup(IGamePlay? match, GameMode gameMode, TeamDataContainer team, int firstBowler)
    {
        gamePlay = match;
        mode = gameMode;
        Team = team;
        mFirstBowlerID = firstBowler;
        InitBowlingLineUp(team);
        GetNextBowler();
    }

    internal TeamDataContainer Team { get; }

    public Bowler GetCurrBowler() => _ListBowler[_CurrBowlerIndex];

    public Cricketer GetAssignedCricketerForCurrBowler() => GetCurrBowler().mAssignedCricketer;

    public void SetBowlerForcefully(int aIndex)
    {
        if (_CurrBowlerIndex == aIndex)
            return;
        _CurrBowlerIndex = aIndex;
        GetCurrBowler().InitBowlerParameter();
    }

    /// <summary>Hands the ball to a cricketer of the fielding side, also to one who isn't among its bowlers.</summary>
    public void SetBowler(int cricketerId)
    {
        var index = Find(cricketerId);
        if (index < 0 && Array.FindIndex(Team.GetCricketerList(), cricketer => cricketer._CricketerId == cricketerId) is >= 0 and var place)
        {
            index = _ListBowler.Length;
            _ListBowler = [.. _ListBowler, new Bowler(place, Team.GetCricketer(place))];
        }
        SetBowlerForcefully(Math.Max(0, index));
    }

    /// <summary>Chooses who bowls the next over.</summary>
    public virtual Cricketer GetNextBowler()
    {
        if (mFirstBowlerID != Nobody)
            _CurrBowlerIndex = Find(mFirstBowlerID) is >= 0 and var first ? first : _CurrBowlerIndex;
        else if (_ListBowler.Length > 1)
            _CurrBowlerIndex = (_CurrBowlerIndex + RandomSource.Play.Range(1, _ListBowler.Length)) % _ListBowler.Length;
        mFirstBowlerID = Nobody;
        return HandOver();
    }

    /// <summary>His place among the bowlers; 0 when he is not one.</summary>
    public int GetBowlingOrderIndex(int aCricketerID) => Math.Max(0, Find(aCricketerID));

    /// <summary>Place in his team of the bowler at that index; 0 asks for the current one.</summary>
    public int GetCurrBowlerAbsoluteIndex(int index)
    {
        if (_CurrBowlerIndex >= _ListBowler.Length)
            _CurrBowlerIndex = 0;
        return _ListBowler[index == 0 ? _CurrBowlerIndex : index]._IndexTeam;
    }

    public int GetCurrWicketKeeperAbsoluteIndex() => _WicketKeeperIndex == Nobody ? UsualKeeper : _WicketKeeperIndex;

    public void SetCurrWicketKeeperAbsoluteIndex(int index) => _WicketKeeperIndex = index;

    /// <summary>Tells the delivery engine who bowls, and with which arm.</summary>
    public void SetBowlerIdentity() =>
        gamePlay?.pGameManagerRef.mCoreEngineRef.SetBowlerID(
            GetCurrBowler()._IndexTeam, GetAssignedCricketerForCurrBowler()._BowlingHand == Cricketer.HAND.LEFT);

    protected Cricketer HandOver()
    {
        GetCurrBowler().InitBowlerParameter();
        return GetAssignedCricketerForCurrBowler();
    }

    private int Find(int cricketerId) => Array.FindIndex(_ListBowler, bowler => bowler.mAssignedCricketer._CricketerId == cricketerId);
}
