using Game.Engine;

namespace Game.Data;

/// <summary>The balls that the player bowled in the current over, kept for each series.</summary>
public sealed partial class StaticGameData
{
    private readonly PerPlayer<(string Series, HawkeyeDataHolder? Balls)> hawkeye = new();

    private string HawkeyeKey => "KEY_SEASON_HAWK_EYE_BALL" + CurrentSeriesId;

    public HawkeyeDataHolder GetHawkeyeDataHolder()
    {
        ref var kept = ref hawkeye.Value;
        if (kept.Balls == null || kept.Series != CurrentSeriesId)
            kept = (CurrentSeriesId, PlayerPrefsPlus.GetObject(HawkeyeKey, new HawkeyeDataHolder()));
        return kept.Balls!;
    }

    /// <summary>Nothing instead of balls forgets what was kept.</summary>
    public void SaveHawkeyeDataHolder(HawkeyeDataHolder? balls)
    {
        if (balls == null)
            PlayerPrefsPlus.DeleteKey(HawkeyeKey);
        else
            PlayerPrefsPlus.SetObject(HawkeyeKey, balls);
        hawkeye.Value = (CurrentSeriesId, balls);
    }
}
