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

    internal TeamDataContainer Team { get; private set; } = new();

    public void InitBattingLineUp(TeamDataContainer aTeam)
    {
        Team = aTeam;
        if (_ListBatsMan.Length == 0)
            _ListBatsMan = [.. aTeam.GetCricketerList().Select(NewLine)];
        OpenWith(_ListBatsMan[0], 0, _ListBatsMan[1], 1);
    }

    public void ChangeStrike()
    {
        (_BatsManOnStrike, _BatsManNonStrike) = (_BatsManNonStrike, _BatsManOnStrike);
        mIsStrikerChanged = !mIsStrikerChanged;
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

    /// <summary>His line; who wasn't in the order joins it at the end.</summary>
    internal BatsMan LineOf(Cricketer cricketer)
    {
        if (Find(cricketer._CricketerId) < 0)
            _ListBatsMan = [.. _ListBatsMan, NewLine(cricketer, _ListBatsMan.Length)];
        return _ListBatsMan[Find(cricketer._CricketerId)];
    }

    /// <summary>The cricketer at that place of the side in the field; nobody for -1.</summary>
    internal Cricketer? Fielder(int place)
    {
        var fielders = (gamePlay?.pBowlingTeam ?? Card?.mBowlingLineup.Team)?.GetCricketerList() ?? [];
        return place >= 0 && place < fielders.Length ? fielders[place] : null;
    }

    private BatsMan NewLine(Cricketer cricketer, int place) =>
        new(this) { mAssignedCricketer = cricketer, _IndexTeam = place, _IndexInModelList = place };

    private int Find(int cricketerId) => Array.FindIndex(_ListBatsMan, batsman => batsman.Id == cricketerId);
}
