using Game.Data;
using Game.Economy;

namespace Game.Match;

/// <summary>The batting order, with the two who are in and who of them is on strike.</summary>
public sealed partial class BattingLineup
{
    public BatsMan[] _ListBatsMan = [];
    public BatsMan _BatsManOnStrike = new();
    public BatsMan _BatsManNonStrike = new();

    /// <summary>Whose figure has to be dressed anew.</summary>
    public BatsMan? mUpdatedBatsman;

    /// <summary>The batsmen changed ends on the last ball.</summary>
    public bool mIsStrikerChanged;

    /// <summary>The striker passed a fifty or a hundred with the last ball.</summary>
    public bool mIs50Or100Status;

    private readonly IGamePlay? gamePlay;
    private readonly int starId;

    public BattingLineup(IGamePlay? aGamePlayRef = null, TeamDataContainer? aTeam = null, int aRavloCricketerId = 1)
    {
        gamePlay = aGamePlayRef;
        starId = aRavloCricketerId;
        if (aTeam != null)
            InitBattingLineUp(aTeam);
    }

    /// <summary>The scorecard on which these batsmen stand.</summary>
    public ScoreCard? Card { get; internal set; }

    public void InitBattingLineUp(TeamDataContainer aTeam)
    {
        if (_ListBatsMan.Length == 0)
            _ListBatsMan = [.. aTeam.GetCricketerList().Select(LineOf)];
        OpenWith(_ListBatsMan[0], 0, _ListBatsMan[1], 1);
    }

    public void ChangeStrike()
    {
        (_BatsManOnStrike, _BatsManNonStrike) = (_BatsManNonStrike, _BatsManOnStrike);
        mIsStrikerChanged = true;
    }

    /// <summary>His place in the order; 0 when he is not in it.</summary>
    public int GetBattingOrderIndex(int aCricketerID) => Math.Max(0, Find(aCricketerID));

    public BatsMan? GetBatsmanUsingCricketerID(int aCricketerId) => Find(aCricketerId) is >= 0 and var place ? _ListBatsMan[place] : null;

    public int GetBatsManScore(int cricketerId) => GetBatsmanUsingCricketerID(cricketerId)?.mRun ?? 0;

    /// <summary>Moves a batsman up to a place in the order; those between move down one.</summary>
    public void ChangeBattingOrder(int aDefaultBatsmanIndex, int aTargetBatsmanIndex)
    {
        for (var place = aTargetBatsmanIndex; place > aDefaultBatsmanIndex; place--)
        {
            (_ListBatsMan[place], _ListBatsMan[place - 1]) = (_ListBatsMan[place - 1], _ListBatsMan[place]);
            _ListBatsMan[place]._IndexTeam = place;
            _ListBatsMan[place - 1]._IndexTeam = place - 1;
        }
    }

    /// <summary>The batsman of that name. A new name goes to one who has none yet, or to one who joins the side.</summary>
    internal BatsMan Named(string name)
    {
        var batsman = WithName(name) ?? WithName("") ?? Join();
        batsman.mAssignedCricketer._Name = name;
        return batsman;
    }

    /// <summary>The cricketer at that place of the side in the field; nobody for -1.</summary>
    internal Cricketer? Fielder(int place)
    {
        var fielders = (gamePlay?.pBowlingTeam ?? Card?.mBowlingLineup.Team)?.GetCricketerList() ?? [];
        return place >= 0 && place < fielders.Length ? fielders[place] : null;
    }

    private BatsMan? WithName(string name) => Array.Find(_ListBatsMan, batsman => batsman.mAssignedCricketer._Name == name);

    private BatsMan Join()
    {
        var id = _ListBatsMan.Max(static batsman => batsman.mAssignedCricketer._CricketerId) + 1;
        _ListBatsMan = [.. _ListBatsMan, LineOf(new Cricketer { _CricketerId = id }, _ListBatsMan.Length)];
        return _ListBatsMan[^1];
    }

    private BatsMan LineOf(Cricketer cricketer, int place) =>
        new(this) { mAssignedCricketer = cricketer, _IndexTeam = place, _IndexInModelList = place };

    private int Find(int cricketerId) => Array.FindIndex(_ListBatsMan, batsman => batsman.mAssignedCricketer._CricketerId == cricketerId);
}
