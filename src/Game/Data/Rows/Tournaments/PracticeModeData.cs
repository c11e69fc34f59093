namespace Game.Data;

/// <summary>Which balls a bowler in the nets bowls.</summary>
public sealed class PracticeModeData
{
    public List<BowlerData> _PracticeModeDataList = [];

    public sealed class BowlerData
    {
        public Cricketer.BOWLING_TYPE _BowlerType;
        public int[] DeliveryIds = [];
    }
}
