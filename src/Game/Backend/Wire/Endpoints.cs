/*
 * Lists the requests about the player as fixed rows, from which BaseRequest builds the message and
 * by which BaseResponse opens the reply. A row settles the method, path, base address, envelope
 * and proof; the request brings the path parts, the fields or body, and the reader. Rows made with
 * the constructor have no Failed signal here, so their caller passes a failure handler to Execute.
 * Rows made with Endpoint.Get or Endpoint.Post carry one.
 */
using static Game.Backend.REQ_TYPE;

namespace Game.Backend;

/// <summary>All that the game asks of the server about its player. A further module keeps its rows beside its own code.</summary>
public static class Endpoints
{
    /// <summary>
    /// Proof.None sends no sign-in headers, so this can be asked before there is a token.
    /// </summary>
    public static readonly Endpoint CurrentTime = new("CurrentTimeRequest", HTTP_GET, "nimbo-admin/currentTime", Api.GameWithoutAppId, Proof.None);
    public static readonly Endpoint Switch = new("SwitchRequest", HTTP_PUT, "nimbo-admin/switch/{0}", Api.GameWithoutAppId, Proof.None);
    /// <summary>
    /// Needs no proof either, but keeps the default Api.Game, so the app id stands in its address.
    /// </summary>
    public static readonly Endpoint RemoteValues = new("RemoteValuesRequest", HTTP_GET, "remote-values", Proof: Proof.None);

    /// <summary>
    /// Credentials adds the device secret and the account token to the usual headers. Empty values
    /// are left out, so a first start without a sign-in token sends no Authorization header.
    /// </summary>
    public static readonly Endpoint Register = new("ProfileCreationRequest", HTTP_POST, "profile/register", Proof: Proof.Credentials);
    public static readonly Endpoint Login = new("LoginRequest", HTTP_GET, "profile/login", Proof: Proof.Credentials);
    /// <summary>
    /// Each part is escaped by itself: a slash in an id becomes %2F and can't add a segment to the
    /// path.
    /// </summary>
    public static readonly Endpoint FindProfile = new("ProfileFindRequest", HTTP_GET, "profile/find/{0}/{1}", Proof: Proof.Credentials);
    public static readonly Endpoint MasterProfile = new("MasterProfileRequest", HTTP_GET, "profile/with-storage");
    public static readonly Endpoint Profile = new("ProfileRequest", HTTP_GET, "profile");
    /// <summary>
    /// A PUT sends its Body as JSON, or {} without one. Fields added to it are not sent, which
    /// holds for the other PUT rows too.
    /// </summary>
    public static readonly Endpoint DeleteProfile = new("DeleteUserProfileRequest", HTTP_PUT, "profile/delete");
    public static readonly Endpoint Logout = new("LogoutRequest", HTTP_GET, "profile/{0}/{1}/logout", Api.V1, Proof.Credentials);
    public static readonly Endpoint CreateClubAccount = new("ClubAccountCreationRequest", HTTP_POST, "club/create");
    public static readonly Endpoint SignInToClubAccount = new("ClubAccountSignInRequest", HTTP_POST, "club/sign-in");
    /// <summary>
    /// The account token is read when Execute builds the message, so it must not be cleared before
    /// that.
    /// </summary>
    public static readonly Endpoint SignOutOfClubAccount = new("ClubAccountSignOutRequest", HTTP_POST, "club/sign-out", Proof: Proof.Credentials);

    public static readonly Endpoint FetchState = new("FetchStateRequest", HTTP_GET, "storage/user-state/list/latest");
    /// <summary>
    /// Api.V1 changes the envelope along with the address: the reader gets the whole reply and not
    /// what lies under "data".
    /// </summary>
    public static readonly Endpoint ListStateKeys = new("ListStateKeysRequest", HTTP_GET, "storage/{0}/{1}/{2}/keys", Api.V1);
    public static readonly Endpoint FetchScores = new("RefreshScores", HTTP_GET, "scores/profile/{0}/{1}", Api.V1);
    public static readonly Endpoint ListWallet = new("ListWalletRequest", HTTP_GET, "wallet/get");
    public static readonly Endpoint ListInventory = new("UserInventoryListRequest", HTTP_GET, "inventory/user/get");
    public static readonly Endpoint UpdateItem = new("UserInventoryItemUpdateRequest", HTTP_POST, "inventory/user/{0}/{1}/{2}", Api.V1);

    /// <summary>
    /// The path serves as the name in the log here, and the signal lets callers use the
    /// one-argument Execute.
    /// </summary>
    public static readonly Endpoint ListCatalogue = Endpoint.Get("inventory/list", Events.Inventory.OnGlobalInventoryListFailed);
    public static readonly Endpoint CatalogueItem = Endpoint.Get("inventory/item/{0}", Events.Inventory.OnGlobalItemDetailsFailed);
    public static readonly Endpoint CatalogueItems = Endpoint.Post("inventory/items", Events.Inventory.OnGlobalItemsFailed);

    public static readonly Endpoint SearchProfiles = Endpoint.Post("profile/search", Events.UserProfile.OnProfileSearchFailed);
    public static readonly Endpoint History = Endpoint.Get("profile/{0}/{1}/history", Events.UserProfile.OnHistoryRequestFailed);
    /// <summary>
    /// Adds a timer by GET, so "timeout" or "period" travels in the address and not in a form.
    /// </summary>
    public static readonly Endpoint AddTimer = Endpoint.Get("timer/{0}/{1}/add", Events.Timer.OnTimerAddFailed);
    public static readonly Endpoint CancelTimer = Endpoint.Get("timer/{0}/cancel", Events.Timer.OnTimerCancelFailed);

    public static readonly Endpoint RegisterDevice = new("RegisterDeviceRequest", HTTP_POST, "notification/register");
    public static readonly Endpoint UnregisterDevice = new("UnregisterDeviceFromPushNotifications", HTTP_POST, "notifications/push/{0}/{1}/unregister", Api.V1);

    // These go through the queue of writes.
    public static readonly Endpoint UpdateProfile = new("ProfileUpdateRequest", HTTP_PUT, "profile/update", Proof: Proof.Credentials);
    /// <summary>
    /// The query can be part of the path because a POST or PUT never appends its fields to the
    /// address. On a GET with fields a second question mark would follow.
    /// </summary>
    public static readonly Endpoint UpdateState = new("UpdateStateRequest", HTTP_POST, "storage/user-state/set-many?version={0}");
    public static readonly Endpoint UpdateScores = new("ProfileScoreUpdateRequest", HTTP_PUT, "scores/set?league_id={0}");
    public static readonly Endpoint UpdateWallet = new("UpdateWalletRequest", HTTP_PUT, "wallet/update");
    public static readonly Endpoint DebitWallet = new("DebitWalletRequest", HTTP_PUT, "wallet/debit");
    public static readonly Endpoint CreditItem = new("UserInventoryItemCreditRequest", HTTP_PUT, "inventory/user/credit/item/{0}?debit_cost=false");
    public static readonly Endpoint DebitItem = new("UserInventoryItemDebitRequest", HTTP_PUT, "inventory/user/debit/item/{0}");
    public static readonly Endpoint CreditBundle = new("UserInventoryBundleCreditRequest", HTTP_PUT, "inventory/user/credit/bundle/{0}");
    /// <summary>
    /// The parts come in another order than in the address: {0} stands behind {1} and {2}. For the
    /// parts "a", "b", "c" the path is inventory/user/b/c/a/acquire, so swapped parts give a wrong
    /// address without an error.
    /// </summary>
    public static readonly Endpoint AcquireItem = new("UserInventoryItemAcquireRequest", HTTP_POST, "inventory/user/{1}/{2}/{0}/acquire", Api.V1);
    public static readonly Endpoint ReleaseItem = new("UserInventoryItemReleaseRequest", HTTP_POST, "inventory/user/{1}/{2}/{0}/release", Api.V1);
    public static readonly Endpoint TransferItem = new("UserInventoryItemTransferRequest", HTTP_POST, "inventory/user/{1}/{2}/{0}/transfer", Api.V1);
    /// <summary>
    /// Has no {0}: the first part must still be given, but string.Format leaves it out of the
    /// address.
    /// </summary>
    public static readonly Endpoint ClearInventory = new("UserInventoryClearRequest", HTTP_POST, "inventory/user/{1}/{2}/clear", Api.V1);
    public static readonly Endpoint MarkPaid = new("MarkPaidRequest", HTTP_PUT, "paid");
    /// <summary>
    /// Uses Credentials, as UpdateProfile does, while the other rows of this group send the token
    /// and app key alone.
    /// </summary>
    public static readonly Endpoint WriteTogether = new("WritesRequest", HTTP_PUT, "writes", Proof: Proof.Credentials);
}
