/*
 * Passes requests about the e-sports tournament to GWManager. Each goes through For, which puts in
 * the signed-in player when no user is given; with neither, nothing is sent, and a caller mustn't
 * wait for an answer. Registration has an order: RequestForOtp comes first, then VerifyOtp with
 * the code, with RequestForResendOtp in between if another code is needed.
 */
using Game.Backend;

namespace Game.Services;

/// <content>The e-sports tournament of the week.</content>
public sealed partial class GWHelper
{
    public void GetEsportsTournament(string? tag, GWUser? user = null) => For(user, player => GWManager.FetchEsportsTournament(player, tag));

    /// <summary>
    /// The user has no default here, but null still stands for the signed-in player. The tag goes
    /// along unchanged, as in the other requests.
    /// </summary>
    public void GetEsportsTournamentLeaderBoard(string seasonId, long topCount, long limit, long higherCount, long lowerCount, string? tag, GWUser? user, string lbType) =>
        For(user, player => GWManager.FetchEsportsTournamentLeaderBoard(player, seasonId, topCount, limit, higherCount, lowerCount, tag, lbType));

    public void GetEsportsTournamentQualiferLeaderBoard(string seasonId, string? tag, GWUser? user, string lbType) =>
        For(user, player => GWManager.FetchEsportsTournamentQualifierLeaderBoard(player, seasonId, tag, lbType));

    /// <summary>Signs him up, and has a code made that he has to type.</summary>
    public void RequestForOtp(string mobileNumber, string displayName, string? tag, GWUser? user = null) =>
        For(user, player => GWManager.RequestForEsportsTournamentRegistration(player, mobileNumber, displayName, tag));

    public void RequestForResendOtp(string? tag, GWUser? user = null) => For(user, player => GWManager.RequestForEsportsTournamentOtpResend(player, tag));

    public void VerifyOtp(uint otp, string? tag, GWUser? user = null) => For(user, player => GWManager.RequestForEsportsTournamentOtpVerification(player, otp, tag));

    public void UpdateUserTournamentEnergy(string? tag, GWUser? user = null) => For(user, player => GWManager.RequestForEsportsTournamentEnergyUpdate(player, tag));
}
