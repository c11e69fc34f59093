namespace Game.Backend.Events;

public static class PvpEsportsTournament
{
    public static readonly Signal<GWPvpEsportsTournament, string?> OnUserTournamentDetails = new();

    /// <summary>Its extra data tells under "tournament_status" whether one is "PAST" or "FUTURE".</summary>
    public static readonly Signal<GWException, string?> OnUserTournamentDetailsRequestFailed = new();
    public static readonly Signal<PvpEsportsTournamentOtp, string?> OnOtpServiceRequested = new();
    public static readonly Signal<GWException, string?> OnOtpServiceRequestedFailed = new();
    public static readonly Signal<PvpEsportsTournamentOtp, string?> OnOtpServiceResendRequested = new();
    public static readonly Signal<GWException, string?> OnOtpServiceResendRequestedFailed = new();
    public static readonly Signal<string?> OnOtpServiceVerifyRequested = new();
    public static readonly Signal<GWException, string?> OnOtpServiceVerifyRequestedFailed = new();

    /// <summary>The new total of the score with that name.</summary>
    public static readonly Signal<GWUser, long, string, string?> OnTournamentScoresUpdated = new();
    public static readonly Signal<GWException, string?> OnTournamentScoreUpdateFailed = new();

    /// <summary>A single board, of the kind that was asked for.</summary>
    public static readonly Signal<List<GWPvpEsportsTournamentLB>, string?> OnTournamentLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnTournamentLBRetrievalFailed = new();
    public static readonly Signal<string?> OnTournamentUserEnergyUpdated = new();
    public static readonly Signal<GWException, string?> OnTournamentUserEnergyUpdateFailed = new();
}
