using Game.Engine;
using Game.Match;

namespace Game.Data;

/// <summary>The balls that bowlers bowl.</summary>
public sealed partial class StaticGameData
{
    public List<BowlerDeliveryData> mList_BowlerDeliveriesData = [];

    /// <summary>The ball of that id as it leaves that hand.</summary>
    public BowlerDeliveryData? GetDeliveryDataList(int DeliveryID, Cricketer.HAND aBowlerHand)
    {
        var delivery = mList_BowlerDeliveriesData.Find(row => row._DeliveryID == DeliveryID);
        return delivery != null && aBowlerHand == Cricketer.HAND.LEFT
            ? mList_BowlerDeliveriesData.Find(row => row._DeliveryID == delivery._DeliveryIdForLeftyBowler)
            : delivery;
    }

    /// <summary>
    /// Gives a bowler his balls, each beside its kind, the first of the kinds that its name contains. In quick
    /// matches he bowls each kind in one way only. A bowler always has something to bowl.
    /// </summary>
    public void SetDeliveryDataForBowler(Cricketer cricketer, List<Cricketer.BOWLING_DELIVERY_TYPE> deliveryTypeLst)
    {
        cricketer.bOWLING_DELIVERY_TYPEs.Clear();
        cricketer._BowlerDeliveryDataLst.Clear();
        foreach (var id in cricketer._DeliverIDs)
        {
            if (GetDeliveryDataList(id, cricketer._BowlingHand) is not { } delivery)
                Log.Warning($"{cricketer._Name} can't bowl the ball {id}: it is not in the table.");
            else if (KindOf(delivery, deliveryTypeLst, cricketer) is { } kind)
                Add(cricketer, kind, delivery);
        }
        if (cricketer._BowlerDeliveryDataLst.Count == 0)
            Add(cricketer, Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT, PlainBall());
    }

    private static void Add(Cricketer cricketer, Cricketer.BOWLING_DELIVERY_TYPE kind, BowlerDeliveryData delivery)
    {
        cricketer.bOWLING_DELIVERY_TYPEs.Add(kind);
        cricketer._BowlerDeliveryDataLst.Add(delivery);
    }

    private static Cricketer.BOWLING_DELIVERY_TYPE? KindOf(BowlerDeliveryData delivery, List<Cricketer.BOWLING_DELIVERY_TYPE> kinds, Cricketer cricketer)
    {
        var eachKindOnce = ProfileManager.Instance.mCurrGameMode.IsQuickMatch();
        foreach (var kind in kinds)
            if (delivery._DeliveryName.Contains(Enum.GetName(kind)!, StringComparison.OrdinalIgnoreCase)
                && !(eachKindOnce && cricketer.bOWLING_DELIVERY_TYPEs.Contains(kind)))
                return kind;
        return null;
    }

    private BowlerDeliveryData PlainBall() =>
        mList_BowlerDeliveriesData.Find(row => row._DeliveryName.Contains(nameof(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT), StringComparison.OrdinalIgnoreCase))
        ?? new BowlerDeliveryData { _DeliveryName = nameof(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT) };
}
