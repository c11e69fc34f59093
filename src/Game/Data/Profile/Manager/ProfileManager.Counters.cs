namespace Game.Data;

/// <summary>What the top bar last showed of each counter; it counts on from there.</summary>
public sealed partial class ProfileManager
{
    /// <summary>The top bar has taken its first look.</summary>
    public bool _FirstValueAnimateCurrency;

    public int mAnimateRP;
    public int mAnimateXP;
    public int mAnimateGrindCurrency;
    public int mAnimatePremiumCurrency;
    public int mAnimateEventTicket;
    public int mAnimateLeagueTicket;
    public int mAnimateSocialPoint;
    public int mAnimateFriendTicket;
    public int mAnimateChampTicket;
    public int mAnimateBoosterExtraBall;
    public int mAnimateBoosterFreeHit;
    public int mAnimateBoosterDoubleRun;
    public int mAnimatePlayoffToken;
    public int mAnimateTournamentTicket;
    public int mAnimateFanPoint;
}
