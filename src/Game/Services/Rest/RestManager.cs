namespace Game.Services;

/// <summary>Asks the server for plain resources: those that come without the backend's envelopes.</summary>
public sealed class RestManager : Singleton<RestManager>
{
    /// <summary>Stands before every path, below the server's own address.</summary>
    public string baseUrl = "";

    internal string ClientId { get; private set; } = "";

    internal string ClientSecret { get; private set; } = "";

    internal string AccessToken { get; private set; } = "";

    public RestManager ConfigClientAuth(string clientId, string clientSecret)
    {
        (ClientId, ClientSecret) = (clientId, clientSecret);
        return this;
    }

    public RestManager ConfigBearerAuth(string accessToken)
    {
        AccessToken = accessToken;
        return this;
    }

    /// <param name="onRestError">Hears in place of the request's callback when no reply comes.</param>
    public RestRequest ResourceAt(string resourcePath, Action<RestStatus>? onRestError = null) => new(baseUrl + resourcePath, this, onRestError);
}
