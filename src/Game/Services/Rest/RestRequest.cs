/*
 * Builds one HTTP call and gives it to GWManager to send. A With method stores the kind of
 * credentials and returns the same object, so it has to come before Get or Post, which read that
 * choice while they build the message.
 */
using Game.Backend;

namespace Game.Services;

/// <summary>One request for a plain resource. A reply goes to the callback whatever its status; only a missing one is an error.</summary>
public sealed class RestRequest(string path, RestManager manager, Action<RestStatus>? onRestError)
{
    private AuthType authType;

    private enum AuthType
    {
        None,
        Client,
        Bearer,
    }

    public RestRequest WithClientAuth() => With(AuthType.Client);

    public RestRequest WithBearerAuth() => With(AuthType.Bearer);

    public void Get(Action<RestResponse> callback) => Post(null, callback);

    public void Post(Dictionary<string, string>? data, Action<RestResponse> callback)
    {
        // The credentials go into a copy, so the caller's dictionary stays as it was. Null data
        // becomes two entries here, so even Get is then sent as a POST form.
        if (authType == AuthType.Client)
            data = new(data ?? []) { ["client_id"] = manager.ClientId, ["client_secret"] = manager.ClientSecret };
        var request = data == null
            ? new HttpRequestMessage(HttpMethod.Get, path)
            : new HttpRequestMessage(HttpMethod.Post, path) { Content = new FormUrlEncodedContent(data) };
        if (authType == AuthType.Bearer)
            request.Headers.Authorization = new("Bearer", manager.AccessToken);

        GWManager.instance.Send(request, transfer =>
        {
            var response = new RestResponse(transfer.Status, transfer.Text, transfer.Error?.ToString());
            // Without onRestError a missing reply goes to the callback too, which must then check
            // HasError.
            if (response.HasError && onRestError != null)
                onRestError(RestStatus.Create(response.Status, response.ErrorDescription!));
            else
                callback(response);
        });
    }

    private RestRequest With(AuthType type)
    {
        authType = type;
        return this;
    }
}
