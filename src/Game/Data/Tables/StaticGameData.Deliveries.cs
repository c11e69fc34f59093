using Game.Economy;
using Game.Engine;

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
}
