namespace Game.Data;

/// <summary>What the top bar last showed of each counter; it counts on from there.</summary>
public sealed partial class ProfileManager
{
    /// <summary>The top bar has taken its first look.</summary>
    public bool _FirstValueAnimateCurrency;

    public int pAnimateRP { get; set; }

    public int pAnimateXP { get; set; }

    public int pAnimateGrindCurrency { get; set; }

    public int pAnimatePremiumCurrency { get; set; }

    public int pAnimateEventTicket { get; set; }

    public int pAnimateLeagueTicket { get; set; }

    public int pAnimateSocialPoint { get; set; }

    public int pAnimateFriendTicket { get; set; }

    public int pAnimateChampTicket { get; set; }

    public int pAnimateBoosterExtraBall { get; set; }

    public int pAnimateBoosterFreeHit { get; set; }

    public int pAnimateBoosterDoubleRun { get; set; }

    public int pUserEsportsTournamentEnergy { get; set; }

    public int pAnimatePlayoffToken { get; set; }

    public int pAnimateTournamentTicket { get; set; }

    public int pAnimateFanPoint { get; set; }
}
