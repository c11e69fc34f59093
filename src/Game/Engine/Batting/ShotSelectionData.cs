namespace Game.Engine;

/// <summary>The named directions in which tutorial and practice ask for a shot.</summary>
public sealed class ShotSelectionData
{
    private static readonly Signal<Zone> mShotSelectedCallBack = new();

    public Zone[] _Zones = [];

    /// <summary>The zone that is asked for now.</summary>
    public string mTutRegion = "";

    public static void RegisterShotSelctedCallBack(Action<Zone> listener) => mShotSelectedCallBack.Add(listener);

    public static void UnRegisterShotSelctedCallBack(Action<Zone> listener) => mShotSelectedCallBack.Remove(listener);

    public void SetTutorialRegionOnly(string aRegionName) => mTutRegion = aRegionName;

    /// <param name="aSwipeAngle">Degrees from straight up on the screen, rising towards the left.</param>
    /// <param name="aIsBatsmanLefty">A left-hander's directions are mirrored.</param>
    public bool DidSwipeInExpectedRegion(float aSwipeAngle, bool aIsBatsmanLefty)
    {
        var angle = aSwipeAngle < 0 ? aSwipeAngle + 360 : aSwipeAngle;
        if (aIsBatsmanLefty)
            angle = 360 - angle;
        var zone = _Zones.Find(angle, static (candidate, swiped) => candidate.Holds(swiped));
        if (zone != null)
            mShotSelectedCallBack.Raise(zone);
        return zone != null && zone._Name == mTutRegion;
    }

    public sealed class Zone
    {
        public string _Name = "";
        public float _StartAngle;
        public float _EndAngle;

        // A zone that ends before it starts reaches over the top.
        internal bool Holds(float angle) => _StartAngle <= _EndAngle
            ? _StartAngle <= angle && angle < _EndAngle
            : _StartAngle <= angle || angle < _EndAngle;
    }
}
