namespace Game.App.Screens;

/// <summary>Counts what the red badges show. Nothing is stored: each count is made anew from cards and catalogue.</summary>
public sealed class UiBadgeManager : Singleton<UiBadgeManager>
{
    public static readonly Signal<BADGE_TYPE, int> OnBadgeUpdate = new();

    public enum BADGE_TYPE
    {
        NEW_CRICKETER,
        CRICKETER_AVAILABLE_FOR_PURCHASE,
        SALE_TAG,
        NEW_CRICKETER_IN_NOT_OWN,
    }

    public int ChkForBadge(BADGE_TYPE type)
    {
        Unbuilt.Here();
        return 0;
    }

    public void BadgeUpdated(BADGE_TYPE type) => OnBadgeUpdate.Raise(type, ChkForBadge(type));
}
