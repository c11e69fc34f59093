using System.Data;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;
using Server.Accounts;
using Server.Economy;
using Server.Operation;

namespace Server.Core;

/// <summary>One request, as a route sees it.</summary>
internal sealed class Call(HttpRequest request, byte[] body, Access access, FrontDesk desk)
{
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false, MaxDepth = 16 };

    private readonly Dictionary<string, Action> atEnd = [];
    private readonly Dictionary<string, int> counts = [];
    private IDbConnection? connection;
    private string? player;

    public IDbConnection Db =>
        connection ?? throw new InvalidOperationException("The database is there only inside a transaction.");

    /// <summary>Whose token came with the request, or whom a way in has let in.</summary>
    public string Player
    {
        get => player ?? throw Refusal.NoToken();
        set => player = value;
    }

    /// <summary>Seconds since 1970 on the server's clock.</summary>
    public long Now { get; private set; }

    /// <summary>Tells where the request comes from apart from elsewhere, and may be stored; empty for the own game.</summary>
    public string Address =>
        desk.Doorkeeper.AliasOf(Doorkeeper.AddressOf(request.HttpContext.Connection.RemoteIpAddress));

    /// <summary>Others play at this server too.</summary>
    public bool IsShared => desk.IsShared;

    public Catalogue Catalogue => desk.Catalogue;

    public Boards.Calendar Calendar => desk.Calendar;

    public Pvp.Squads Squads => desk.Squads;

    /// <summary>The body.</summary>
    public JsonObject Json => field ??= ParseObject(body);

    /// <summary>The body, when it is a form.</summary>
    public Dictionary<string, string> Form =>
        field ??= QueryHelpers.ParseQuery(Encoding.UTF8.GetString(body)).ToDictionary(
            static pair => pair.Key, static pair => pair.Value.ToString(), StringComparer.OrdinalIgnoreCase);

    /// <summary>A placeholder of the path; empty when it has no such one.</summary>
    public string Part(string name) => request.RouteValues[name] as string ?? "";

    public string Header(string name) => request.Headers[name].ToString();

    /// <summary>From the address of a GET, from the form of anything else.</summary>
    public string Field(string name) => HttpMethods.IsGet(request.Method)
        ? request.Query[name].ToString()
        : Form.GetValueOrDefault(name, "");

    /// <summary>All values of a field that may come more than once.</summary>
    public IEnumerable<string> FieldsNamed(string name) =>
        QueryHelpers.ParseQuery(Encoding.UTF8.GetString(body)).GetValueOrDefault(name).OfType<string>();

    /// <summary>The fields whose names begin so, without that beginning.</summary>
    public JsonObject FieldsUnder(string prefix, int longest) =>
        Form.Where(field => field.Key.StartsWith(prefix, StringComparison.Ordinal))
        .Select(
            field => (Input.Name(field.Key[prefix.Length..]), Input.Text(field.Value, field.Key, longest))).ToObject();

    public JsonNode? JsonField(string name) => Field(name) is { Length: > 0 } text ? Parse(text) : null;

    /// <summary>Something is about to be made that stays for good.</summary>
    public void AdmitNewcomer() => desk.Doorkeeper.AdmitNewcomer(Address);

    public JsonNode ReadContent(string file) => desk.ReadContent(file);

    public string[] ReadLines(string file) => desk.ReadLines(file);

    /// <summary>
    /// Checks who calls and does the work. All of it is on disk when the task ends, or none of it has happened.
    /// </summary>
    public Task<T> InTransaction<T>(Func<T> work) => desk.Database.Run(db =>
    {
        connection = db;
        try
        {
            Admit();
            var result = work();
            foreach (var check in atEnd.Values)
                check();
            return result;
        }
        finally
        {
            connection = null;
            atEnd.Clear();
            counts.Clear();
        }
    });

    public static JsonNode? Parse(string text) => Parse(Encoding.UTF8.GetBytes(text));

    /// <summary>Before the transaction ends, once for each name, however often it is asked for.</summary>
    public void CheckAtEnd(string name, Action check) => atEnd[name] = check;

    /// <returns>How often that has come in this transaction, this time included.</returns>
    public int TimesSoFar(string name) => counts[name] = counts.GetValueOrDefault(name) + 1;

    private static JsonObject ParseObject(byte[] text) => Parse(text).Object("The body");

    private static JsonNode? Parse(byte[] text)
    {
        try
        {
            return JsonNode.Parse(
                new UTF8Encoding(false, throwOnInvalidBytes: true).GetString(text), documentOptions: Strict);
        }
        catch (Exception fault) when (fault is JsonException or DecoderFallbackException or InvalidOperationException)
        {
            throw Refusal.Malformed("That isn't JSON.");
        }
    }

    private void Admit()
    {
        var switches = Switches.Read(Db);
        Now = desk.Time.GetUtcNow().ToUnixTimeSeconds() + switches.SecondsAhead;
        if (switches.IsInMaintenance && access is Access.Player or Access.Credentials)
            throw Refusal.Maintenance();
        if (access == Access.Player)
            player = Sessions.PlayerOf(this);
    }
}
