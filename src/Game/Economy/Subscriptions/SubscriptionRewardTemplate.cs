/*
 * Fills one row of a membership's benefit list. SetData must come before a click counts: it keeps
 * the feature and the callback that OnGoToClicked later passes on, and a null callback makes the
 * click do nothing.
 */
using Framework.Ui;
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

    public void SetData(string description, ESubscriptionRewards feature, Action<ESubscriptionRewards>? callback, bool isSubscribed, bool canRedirect)
    {
        (subscriptionFeature, onSubscriptionFeatureCallback) = (feature, callback);
        txtSubscriptionFeatureInfo.Term = description;
        (_Held.IsActive, _Locked.IsActive) = (isSubscribed, !isSubscribed);
        btnGoto.IsInteractable = canRedirect;
        // The comparison goes by the enum's order, so moving or inserting a member around
        // PLAY_OFF_UNLIMITED_ENTRY changes which rows get a button. EntryOf is asked only for
        // features within that range.
        btnGoto.Object.IsActive = feature <= PLAY_OFF_UNLIMITED_ENTRY && FeaturePlaces.EntryOf(feature) is { IsShown: true };
    }

    public void OnGoToClicked() => onSubscriptionFeatureCallback?.Invoke(subscriptionFeature);
}
