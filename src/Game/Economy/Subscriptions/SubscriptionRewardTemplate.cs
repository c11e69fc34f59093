using Framework.Ui;
using Game.Home;
using static Game.Data.ESubscriptionRewards;

namespace Game.Economy;

/// <summary>One benefit of a membership, and the way to where it counts.</summary>
public sealed class SubscriptionRewardTemplate : Component
{
    public Label txtSubscriptionFeatureInfo = null!;
    public SceneObject _Held = null!;
    public SceneObject _Locked = null!;
    public Button btnGoto = null!;

    private Action<ESubscriptionRewards>? onSubscriptionFeatureCallback;
    private ESubscriptionRewards subscriptionFeature = NONE;

    /// <summary>None for a feature that counts nowhere in particular.</summary>
    public static HomeEntry? EntryOf(ESubscriptionRewards feature) => feature switch
    {
        LEGENDARY_FREE_REVIVE => HomeEntries.Legendary,
        PLAY_OFF_TEAM_SELECTION or PLAY_OFF_UNLIMITED_ENTRY => HomeEntries.Career,
        MONTHLY_ALL_TOURNAMENT_PACK => HomeEntries.Tournaments,
        PVP_TEAM_SELECTION or CHAMPIONS_PVP_ENTRY or PVP_CRICKETER_HIRE => HomeEntries.All.FirstOrDefault(static entry => entry.Mode == Match.GameMode.PVP),
        _ => null,
    };

    public void SetData(string description, ESubscriptionRewards feature, Action<ESubscriptionRewards>? callback, bool isSubscribed, bool canRedirect)
    {
        (subscriptionFeature, onSubscriptionFeatureCallback) = (feature, callback);
        txtSubscriptionFeatureInfo.Term = description;
        (_Held.IsActive, _Locked.IsActive) = (isSubscribed, !isSubscribed);
        btnGoto.IsInteractable = canRedirect;
        btnGoto.Object.IsActive = feature <= PLAY_OFF_UNLIMITED_ENTRY && EntryOf(feature) is { IsShown: true };
    }

    public void OnGoToClicked() => onSubscriptionFeatureCallback?.Invoke(subscriptionFeature);
}
