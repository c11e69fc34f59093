/*
 * Lists the moments for an interstitial; a member's name is sent as text to the mediation and to
 * analytics, so renaming one changes what both receive, and some members lead to the ad-free offer
 * afterwards.
 */
namespace Game.Services;

public sealed partial class ShowInterstitialScript
{
    /// <summary>The moments at which one may come.</summary>
    public enum AdPlacementNames
    {
        DefaultIntertitial,
        PlayOff_OverEnd,
        Event_OverEnd,
        Legend_OverEnd,
        PlayOff_MatchEnd,
        Event_MatchEnd,
        Legend_MatchEnd,
        PvP_MatchEnd,
        QM_OverEnd,
        QM_InningsEnd,
        QM_MatchEnd,
        QM_AutoPlay1,
        TM_OverEnd,
        TM_InningsEnd,
        TM_MatchEnd,
        TM_AutoPlay1,
        Esports_MatchEnd,
        xyztest,
        Event_Over_End,
        Event_InningsEnd,
        Event_Match_End,
        Event_AutoPlay1,
    }
}
