/*
 * Asks the server about the week's e-sports tournament: its details, its boards, the sign-up and
 * the energy of a match. The fetches and sign-up calls send a request and raise either a success
 * or a failure event, while the energy update only queues an entry in the player's Writes. Sign-up
 * has an order: registration asks for a code, resend asks for another, and verification sends the
 * code back. Both kinds of board end in TellBoard and share one event.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.PvpEsportsTournament;

namespace Game.Backend;

/// <content>The e-sports tournament of the week.</content>
public sealed partial class GWManager
{
    /// <summary>
    /// No method here sends these two: RequestForEsportsTournamentEnergyUpdate adds a
    /// TournamentEnergy write to the player's queue instead of making a request itself.
    /// </summary>
    internal static readonly Endpoint SpendTournamentEnergy = new("PvpEsportsTournamentEnergyUpdateRequest", HTTP_PUT, "custom/tournament/user/energy");
    internal static readonly Endpoint ReturnTournamentEnergy = new("PvpEsportsTournamentEnergyReturnRequest", HTTP_PUT, "custom/tournament/user/energy/return");

    private static readonly Endpoint EsportsTournament = new("PvpEsportsTournamentRequest", HTTP_GET, "custom/tournament/user/get");
    /// <summary>
    /// The slot takes lbType as it is, so "daily" asks for ".../leaderboard/daily"; the stage lists
    /// below take a number instead.
    /// </summary>
    private static readonly Endpoint EsportsBoard = new("PvpEsportsTournamentLeaderBoardRequest", HTTP_GET, "custom/tournament/user/leaderboard/{0}");
    private static readonly Endpoint EsportsStage = new("PvpEsportsTournamentQualifierLBRequest", HTTP_GET, "custom/tournament/admin/qualifier/list/{0}");
    private static readonly Endpoint EsportsSignUp = new("PvpEsportsTournamentOtpRequest", HTTP_PUT, "custom/tournament/user/register");
    private static readonly Endpoint EsportsNewCode = new("PvpEsportsTournamentOtpResendRequest", HTTP_PUT, "custom/tournament/user/resend-otp");
    private static readonly Endpoint EsportsCode = new("PvpEsportsTournamentOtpVerificationRequest", HTTP_PUT, "custom/tournament/user/validate-otp");

    /// <summary>
    /// The order is part of the protocol: a stage's place in this array plus one is the number put
    /// into the EsportsStage path. The first entry asks for list/1 and the last for list/4; a name
    /// not found has index -1 and asks for list/0. Reordering or inserting entries changes which
    /// list is fetched.
    /// </summary>
    private static readonly string[] Stages = [LBL_QUALIFIER_LB, LBL_QUARTER_FINAL_LB, LBL_SEMI_FINAL_LB, LBL_FINALS_LB];

    public static void FetchEsportsTournament(GWUser user, string? tag) => Ask(
        new(EsportsTournament, tag),
        data => Hub.OnUserTournamentDetails.Raise(GWPvpEsportsTournament.Read(data), tag),
        Hub.OnUserTournamentDetailsRequestFailed.Raise);

    /// <param name="lbType">"daily" or "global".</param>
    public static void FetchEsportsTournamentLeaderBoard(GWUser user, string seasonId, long top_count, long limit, long higher_count, long lower_count, string? tag, string lbType) => Ask(
        new BaseRequest(EsportsBoard, tag, lbType).AddField("top_users", top_count).AddField("limit", limit),
        data => TellBoard(lbType, data.Need("overall").Elements().Select(GWPvpEsportsTournamentLBRow.Read), tag),
        Hub.OnTournamentLBRetrievalFailed.Raise);

    /// <param name="lbType">"qualifier", "quarterfinal", "semifinal" or "final".</param>
    public static void FetchEsportsTournamentQualifierLeaderBoard(GWUser user, string seasonId, string? tag, string lbType) => Ask(
        new(EsportsStage, tag, (1 + Array.IndexOf(Stages, lbType)).ToString(CultureInfo.InvariantCulture)),
        data => TellBoard(lbType, data.Elements().Select(GWPvpEsportsTournamentLBRow.ReadStage), tag),
        Hub.OnTournamentLBRetrievalFailed.Raise);

    public static void RequestForEsportsTournamentRegistration(GWUser user, string mobileNumber, string displayName, string? tag) =>
        new BaseRequest(EsportsSignUp, tag) { Body = new JsonObject { ["phone"] = mobileNumber, ["displayname"] = displayName } }
            .Execute(data => Hub.OnOtpServiceRequested.Raise(PvpEsportsTournamentOtp.Read(data), tag), Hub.OnOtpServiceRequestedFailed.Raise);

    public static void RequestForEsportsTournamentOtpResend(GWUser user, string? tag) => new BaseRequest(EsportsNewCode, tag)
        .Execute(data => Hub.OnOtpServiceResendRequested.Raise(PvpEsportsTournamentOtp.Read(data), tag), Hub.OnOtpServiceResendRequestedFailed.Raise);

    /// <summary>
    /// The code travels as a JSON number, and the reply's content is not read: success is told by
    /// the tag alone.
    /// </summary>
    public static void RequestForEsportsTournamentOtpVerification(GWUser user, uint otp, string? tag) =>
        new BaseRequest(EsportsCode, tag) { Body = new JsonObject { ["otp"] = otp } }
            .Execute(_ => Hub.OnOtpServiceVerifyRequested.Raise(tag), Hub.OnOtpServiceVerifyRequestedFailed.Raise);

    /// <summary>Takes the energy of one match, once.</summary>
    public static void RequestForEsportsTournamentEnergyUpdate(GWUser user, string? tag) => user.Writes.Add(new(WriteKind.TournamentEnergy, [], tag));

    /// <summary>
    /// Raises a list of exactly one board, labelled with its kind so that listeners can tell daily,
    /// global and stage boards apart. The rows are read only when ToList runs, before the event is
    /// raised. With no rows the event still comes, but lbRows is null rather than an empty list.
    /// </summary>
    private static void TellBoard(string kind, IEnumerable<GWPvpEsportsTournamentLBRow> rows, string? tag) =>
        Hub.OnTournamentLBRetrieved.Raise([new(kind, rows.ToList() is { Count: > 0 } filled ? filled : null)], tag);
}
