/*
 * Asks the server's till for its state, for a sale, for the end of a renewal or for a redemption.
 * All four go through Ask, which reads the reply into a fresh TillState or hands the error to the
 * caller. A refused order still arrives through told, with its reason in Declined; failed hears of
 * requests that brought no readable state.
 */
using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;

namespace Game.Backend;

/// <summary>The server's till with its play money. Every answer tells how all stands.</summary>
public static class Till
{
    private const int DigitsOfAnOrder = 24;

    private static readonly Endpoint Look = new("TillRequest", HTTP_GET, "till");
    private static readonly Endpoint Sale = new("TillSaleRequest", HTTP_PUT, "till/buy/{0}");
    private static readonly Endpoint Stop = new("TillStopRenewingRequest", HTTP_PUT, "till/stop/{0}");
    private static readonly Endpoint Code = new("TillRedeemRequest", HTTP_PUT, "till/redeem/{0}");

    /// <summary>Names an order, and later its receipt.</summary>
    public static string NewOrder() => Credentials.Draw(DigitsOfAnOrder);

    public static void Fetch(Action<TillState> told, Action<GWException> failed) => Ask(new(Look, null), told, failed);

    /// <summary>
    /// The caller draws the order with NewOrder and so knows it before the reply; Redeem draws its
    /// own and doesn't hand it out.
    /// </summary>
    public static void Buy(string storeId, string order, Action<TillState> told, Action<GWException> failed) =>
        Ask(new(Sale, null, storeId) { Body = new JsonObject { ["order"] = order } }, told, failed);

    public static void StopRenewing(string storeId, Action<TillState> told, Action<GWException> failed) => Ask(new(Stop, null, storeId), told, failed);

    public static void Redeem(string storeId, Action<TillState> told, Action<GWException> failed) =>
        Ask(new(Code, null, storeId) { Body = new JsonObject { ["order"] = NewOrder() } }, told, failed);

    /// <summary>
    /// These rows have no Failed signal, so the failure handler must be passed here: the
    /// one-argument Execute would find null.
    /// </summary>
    private static void Ask(BaseRequest request, Action<TillState> told, Action<GWException> failed) =>
        request.Execute(data => told(TillState.Read(data)), (error, _) => failed(error));
}
