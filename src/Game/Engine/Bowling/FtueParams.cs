namespace Game.Engine;

/// <summary>The balls of the first-time tutorial, in their order.</summary>
public sealed class FtueParams
{
    public List<Data> _List_FTUE_Delivery = [];

    public sealed class Data
    {
        public string _BallDeliveryType = "";
        public int _FieldSetting;
        public CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID _BowlerType;
        public ForceShotParam _ForceShotParam = new();
        public BowlerDeliveryData _BowlerDeliveryData = new();
        public BowlingDeliveryZoneData _BowlingDeliveryZoneData = new();

        /// <summary>Exactly one.</summary>
        public List<Cricketer.BOWLING_DELIVERY_TYPE> _DeliveryType = [];
    }

    /// <summary>What the player is asked to answer the ball with, and how it is bowled.</summary>
    public sealed class ForceShotParam
    {
        public int _RegionIndex;
        public int _MinSwipeAngle;
        public int _MaxSwipeAngle;
        public eBowlingSelectionType _SpeedSelectionVal;
        public eBowlingSelectionType _SpinSelectionVal;
        public float _Timing;
        public float _SwipeArrowRotation;
        public float _HandRotation;
    }
}
