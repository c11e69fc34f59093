using Game.Engine;

namespace Game.Data;

/// <summary>The balls that the player bowled in the current over, kept for each series.</summary>
public sealed partial class StaticGameData
{
    private HawkeyeDataHolder? hawkeyeBalls;
    private string hawkeyeSeries = "";

    private string HawkeyeKey => "KEY_SEASON_HAWK_EYE_BALL" + CurrentSeriesId;

    public HawkeyeDataHolder GetHawkeyeDataHolder()
    {
        if (hawkeyeBalls == null || hawkeyeSeries != CurrentSeriesId)
        {
            hawkeyeBalls = PlayerPrefsPlus.GetObject(HawkeyeKey, new HawkeyeDataHolder());
            hawkeyeSeries = CurrentSeriesId;
        }
        return hawkeyeBalls;
    }

    /// <summary>Nothing instead of balls forgets what was kept.</summary>
    public void SaveHawkeyeDataHolder(HawkeyeDataHolder? balls)
    {
        if (balls == null)
            PlayerPrefsPlus.DeleteKey(HawkeyeKey);
        else
            PlayerPrefsPlus.SetObject(HawkeyeKey, balls);
        hawkeyeBalls = balls;
        hawkeyeSeries = CurrentSeriesId;
    }
}
