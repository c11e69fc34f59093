namespace Game.Match;

/// <summary>A few chosen bowlers who bowl in a fixed order of overs, over and over.</summary>
public sealed class BowlingLineupOfflineMode : BowlingLineup
{
    private const int MostBowlers = 10;
    private const int MostBowlersWithoutKeeper = 5;

    private int[] sequence = [];
    private int sequenceIndex = -1;

    public BowlingLineupOfflineMode(GameMode aGameMode, TeamDataContainer aTeam, int aCurrentBowlerId = -1)
        : base(aGameMode, aTeam, aCurrentBowlerId)
    {
    }

    public BowlingLineupOfflineMode(IGamePlay aGamePlayer, TeamDataContainer aTeam, int aCurrentBowlerId)
        : base(aGamePlayer, aTeam, aCurrentBowlerId)
    {
    }

    public override void InitBowlingLineUp(TeamDataContainer aTeam)
    {
        // Of two who are as good, the one further down the team is kept.
        _ListBowler = [.. Bowlers(aTeam, everybodyBowls: HasKeeperInTeam)
            .Reverse()
            .OrderByDescending(PowerOf)
            .Take(HasKeeperInTeam ? MostBowlers : MostBowlersWithoutKeeper)];
        SetDeliveries();
        sequence = StaticGameData.Instance.GetSeasonModeOverDetail(ProfileManager.Instance.mCurrPlayingMatchData!._BallsToPlay / CurrentOver.BallsInOver);
        _List_BowlerIndex = [.. sequence.Distinct().Where(place => place < _ListBowler.Length)];
    }

    public override Cricketer GetNextBowler()
    {
        sequenceIndex = (sequenceIndex + 1) % sequence.Length;
        _CurrBowlerIndex = sequence[sequenceIndex] < _ListBowler.Length ? sequence[sequenceIndex] : 0;
        return HandOver();
    }
}
