using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Match;

/// <summary>Who of a side bowls, and what.</summary>
public partial class BowlingLineup
{
    // A delivery belongs to the first of these whose name stands in its own, so the order matters.
    private static readonly Cricketer.BOWLING_DELIVERY_TYPE[] DeliveryTypes =
    [
        ARM_BALL, CARROM_BALL, DOOSRA, FLICKER, FLIPPER, GOOGLY, IN_SWING, LEG_BREAK, LEG_CUTTER, LEG_TOP_SPIN,
        OFF_BREAK, OFF_CUTTER, OFF_TOP_SPIN, OUT_SWING, REV_SWING, SLIDER, SLOWER, STRAIGHT, TEESRA,
    ];

    /// <summary>Who has been given the balls of which kind of bowler for the nets.</summary>
    private (Cricketer?, Cricketer.BOWLING_TYPE) practises;

    public List<Cricketer.BOWLING_DELIVERY_TYPE> GetDeliveryTypeDataList() => [.. DeliveryTypes];

    public virtual void InitBowlingLineUp(TeamDataContainer aTeam)
    {
        // When the player bowls he may hand the ball to anyone but the keeper.
        var everybodyBowls = gamePlay != null && HasKeeperInTeam && gamePlay.pCurrMatchData._currentGamePlayMode == GamePlayMode.BOWLING;
        _ListBowler = [.. Bowlers(aTeam, everybodyBowls).OrderByDescending(PowerOf)];
        if (mode != GameMode.PRACTICE)
            SetDeliveries();
    }

    /// <summary>These modes play with a keeper of their own; the others let a fielder keep.</summary>
    protected bool HasKeeperInTeam => mode == GameMode.SEASON || mode.IsQuickMatch();

    protected static int PowerOf(Bowler bowler) => bowler.mAssignedCricketer._BaseBowlingPower;

    /// <summary>The bowlers and all-rounders of a side, or everybody but the keeper; so too when it has no bowlers.</summary>
    protected IEnumerable<Bowler> Bowlers(TeamDataContainer team, bool everybodyBowls)
    {
        everybodyBowls |= !Array.Exists(team.GetCricketerList(), IsBowler);
        foreach (var (place, cricketer) in team.GetCricketerList().Index())
        {
            if (everybodyBowls && cricketer._PlayingMode == Cricketer.Mode.WICKET_KEEPER)
                _WicketKeeperIndex = _WicketKeeperIndex == Nobody ? place : _WicketKeeperIndex;
            else if (everybodyBowls || IsBowler(cricketer))
                yield return new Bowler(place, cricketer);
        }
    }

    /// <summary>Gives the current bowler what bowlers of his type bowl in the nets.</summary>
    public void SetBowlerDeliveryDataForPractice()
    {
        var bowler = GetAssignedCricketerForCurrBowler();
        if (practises == (bowler, bowler._BowlingType))
            return;
        practises = (bowler, bowler._BowlingType);
        bowler._DeliverIDs = StaticGameData.Instance.pPracticeModeConfigData._PracticeModeDataList
            .Find(bowler._BowlingType, static (row, type) => row._BowlerType == type)?.DeliveryIds ?? bowler._DeliverIDs;
        StaticGameData.Instance.SetDeliveryDataForBowler(bowler, GetDeliveryTypeDataList());
    }

    protected void SetDeliveries()
    {
        if (gamePlay == null)
            return;
        foreach (var bowler in _ListBowler)
            StaticGameData.Instance.SetDeliveryDataForBowler(bowler.mAssignedCricketer, GetDeliveryTypeDataList());
    }

    private static bool IsBowler(Cricketer cricketer) => cricketer._PlayingMode is Cricketer.Mode.BOWLER or Cricketer.Mode.ALL_ROUNDER;
}
