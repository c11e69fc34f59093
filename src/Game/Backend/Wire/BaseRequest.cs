using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>One call of an endpoint. It ends exactly once, in a later tick: read, or failed.</summary>
/// <param name="tag">Comes back with every event of this request, so that a caller knows his own.</param>
/// <param name="parts">Fill the placeholders of the path.</param>
public sealed class BaseRequest(Endpoint endpoint, string? tag, params string[] parts)
{
    private readonly List<KeyValuePair<string, string>> fields = [];
    private readonly Dictionary<string, string> headers = [];

    /// <summary>Sent as JSON, in place of the fields.</summary>
    public JsonNode? Body { get; init; }

    /// <summary>It leaves only when that has ended.</summary>
    public Task After { get; init; } = Task.CompletedTask;

    public string? TAG => tag;

    /// <summary>Goes into the address of a GET and into the form of a POST. A name may come more than once.</summary>
    public BaseRequest AddField(string name, object value)
    {
        fields.Add(new(name, Convert.ToString(value, CultureInfo.InvariantCulture)!));
        return this;
    }

    public BaseRequest AddHeader(string name, string value)
    {
        headers.Add(name, value);
        return this;
    }

    /// <summary>For a row that names who hears of its failures.</summary>
    public void Execute(Action<JsonNode?> read) => Execute(read, endpoint.Failed!.Raise);

    /// <summary>For what tells of the user's own scores or balances: it takes its turn behind his writes.</summary>
    public void ExecuteBehindWrites(GWUser user, Action<JsonNode?> read) => user.Writes.Ask(this, read, endpoint.Failed!.Raise);

    /// <param name="read">Gets the payload and raises the success event. If the payload isn't as it expects, the request fails.</param>
    /// <param name="failed">Raises the module's failure event; the global one has been raised before.</param>
    public void Execute(Action<JsonNode?> read, Action<GWException, string?> failed)
    {
        Log.Info($"Asking the server: {endpoint.Name}");
        GWManager.instance.Send(CreateMessage(), transfer =>
        {
            var reply = BaseResponse.Parse(transfer, endpoint.Envelope);
            if ((reply.Error ?? TryRead(read, reply.raw_data)) is not { } error)
                return;
            Log.Info($"{endpoint.Name} failed: {error}");
            if (error.IsTokenUnknown)
                GWManager.instance.RenewToken();
            Events.GWManager.For(error)?.Raise(error, tag);
            failed(error, tag);
        }, After);
    }

    internal HttpRequestMessage CreateMessage()
    {
        var address = BaseOf(endpoint.Api) + string.Format(CultureInfo.InvariantCulture, endpoint.Path, [.. parts.Select(Uri.EscapeDataString)]);
        var form = string.Join('&', fields.Select(static field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"));
        var message = (endpoint.Method, Body) switch
        {
            (REQ_TYPE.HTTP_PUT, _) => new(HttpMethod.Put, address) { Content = AsJson(Body ?? new JsonObject()) },
            (_, not null) => new(HttpMethod.Post, address) { Content = AsJson(Body) },
            (REQ_TYPE.HTTP_POST, _) => new(HttpMethod.Post, address) { Content = new StringContent(form, Encoding.UTF8, "application/x-www-form-urlencoded") },
            _ => new HttpRequestMessage(endpoint.Method == REQ_TYPE.HTTP_DELETE ? HttpMethod.Delete : HttpMethod.Get, form.Length == 0 ? address : $"{address}?{form}"),
        };
        foreach (var (name, value) in ProofHeaders().Concat(headers))
            if (value.Length > 0)
                message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private static StringContent AsJson(JsonNode body) => new(body.ToJsonString(), Encoding.UTF8, "application/json");

    private static string BaseOf(Api api) => api switch
    {
        Api.Game => $"{GWManager.BaseURLNimbo}/{GWManager.NimboAppId}/",
        Api.GameWithoutAppId => $"{GWManager.BaseURLNimbo}/",
        _ => $"{GWManager.BaseURL}/{GWManager.app_id}/",
    };

    private GWException? TryRead(Action<JsonNode?> read, JsonNode? payload)
    {
        try
        {
            read(payload);
            return null;
        }
        catch (Exception fault) when (Json.IsWrongShape(fault))
        {
            Log.Warning($"The reply to {endpoint.Name} can't be read: {fault.Message}");
            return GWException.Unreadable();
        }
    }

    private IEnumerable<KeyValuePair<string, string>> ProofHeaders()
    {
        if (endpoint.Proof == Proof.None)
            yield break;
        yield return new("Authorization", GWManager.instance.nimbo_user_token);
        yield return new("secret-key", GWManager.NimboAppSecretKey);
        if (endpoint.Proof != Proof.Credentials)
            yield break;
        yield return new("device-secret", Credentials.DeviceSecret);
        yield return new("account-token", Credentials.AccountToken);
    }
}
