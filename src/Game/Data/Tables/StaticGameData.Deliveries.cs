using Game.Economy;
using Game.Engine;
using Game.Match;

namespace Game.Data;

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
    /// Gives a bowler the balls he bowls, and beside each its kind: the first of the list that stands in the name of
    /// the ball. In a quick match he has one ball of a kind.
    /// </summary>
    public void SetDeliveryDataForBowler(Cricketer cricketer, List<Cricketer.BOWLING_DELIVERY_TYPE> deliveryTypeLst)
    {
        cricketer.bOWLING_DELIVERY_TYPEs.Clear();
        cricketer._BowlerDeliveryDataLst.Clear();
        var oneOfAKind = ProfileManager.Instance.mCurrGameMode.IsQuickMatch();
        foreach (var id in cricketer._DeliverIDs)
        {
            if (GetDeliveryDataList(id, cricketer._BowlingHand) is not { } delivery)
                continue;
            var kind = deliveryTypeLst.FindIndex(candidate =>
                delivery._DeliveryName.Contains(candidate.ToString(), StringComparison.OrdinalIgnoreCase)
                && !(oneOfAKind && cricketer.bOWLING_DELIVERY_TYPEs.Contains(candidate)));
            if (kind < 0)
                continue;
            cricketer._BowlerDeliveryDataLst.Add(delivery);
            cricketer.bOWLING_DELIVERY_TYPEs.Add(deliveryTypeLst[kind]);
        }
    }
}
