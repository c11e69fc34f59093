/*
 * Answer carries a matched route from request to reply: it waits for the turn of the address,
 * reads the body, runs the route with a new Call that leads back to this object, and sends the
 * payload as JSON with a digest. A Refusal thrown on the way becomes a failure envelope there, so
 * a route throws instead of writing a reply. The routes also reach the database, the clock and the
 * content through this object.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Server.Economy;

namespace Server.Core;

/// <summary>
/// What happens to every request around its route: the body is read and checked, the outcome put into its envelope.
/// </summary>
internal sealed class FrontDesk(ServerOptions options, Database database, bool isOwnersOwn)
{
    public const int LargestBody = 1024 * 1024;

    /// <summary>Of somebody who hasn't shown a token.</summary>
    public const int LargestBodyOfStranger = 16 * 1024;

    private const int SecondsForBody = 20;

    private const string DigestHeader = "Content-Digest";

    private readonly ContentFiles content = new(options.ContentFolder, options.MissFile);

    public Database Database => database;

    /// <summary>Others play at this server too.</summary>
    public bool IsShared => !isOwnersOwn;

    public Doorkeeper Doorkeeper { get; } = new();

    public TimeProvider Time => options.Time;

    public Catalogue Catalogue => field ??= new(ReadContent);

    /// <summary>
    /// Gets nodes and not the reader, so a change to either file doesn't reach a Calendar that is
    /// already made.
    /// </summary>
    public Boards.Calendar Calendar =>
        field ??= new(ReadContent("server/Calendar.json"), ReadContent("server/Rivals.json"));

    public Pvp.Squads Squads => field ??= new(ReadContent);

    /// <summary>
    /// No route tells the shape here, so the path does: /v1/x gets the older envelope, /v10/x the
    /// other.
    /// </summary>
    public static Task AnswerUnknown(HttpContext context) =>
        Refuse(context, Refusal.NoRoute(), context.Request.Path.StartsWithSegments("/v1"));

    public JsonNode ReadContent(string file) => content.Read(file);

    public string[] ReadLines(string file) => content.ReadLines(file);

    public async Task Answer(HttpContext context, Route route)
    {
        try
        {
            if (route.IsOnlyForOwner && !isOwnersOwn)
                throw Refusal.NoRoute();
            // Held until a successful reply is sent; a refusal goes out after its release.
            using var turn = await Doorkeeper.TakeTurn(Doorkeeper.AddressOf(context.Connection.RemoteIpAddress));
            var payload = await route.Run(
                new(context.Request, await ReadBody(context.Request, route), route.Access, this));
            await Send(
                context, StatusCodes.Status200OK, route.IsBare ? payload! : Envelopes.Success(route.IsV1, payload));
        }
        catch (Refusal refusal)
        {
            await Refuse(context, refusal, route.IsV1);
        }
        catch (Exception fault) when (!context.RequestAborted.IsCancellationRequested)
        {
            // The host reads the whole fault, the caller learns only that the server is
            // unavailable. If the caller has gone, the filter lets the fault pass.
            options.Complain($"{route.Method} {route.Path} failed: {fault}");
            await Refuse(context, Refusal.Unavailable(), route.IsV1);
        }
    }

    private async Task<byte[]> ReadBody(HttpRequest request, Route route)
    {
        using var whole = new MemoryStream();
        // One deadline for the whole body, so that trickling bytes can't hold a turn for long.
        using var tooLate = new CancellationTokenSource(TimeSpan.FromSeconds(SecondsForBody));
        // At least 1 byte, because a read into an empty buffer gives 0 and would look like the
        // end; at most 16384, whatever length is announced.
        var (piece, largest) =
            (new byte[Math.Clamp(request.ContentLength ?? 256, 1, LargestBodyOfStranger)], LargestBodyOfStranger);
        try
        {
            while (whole.Length <= largest && await request.Body.ReadAsync(piece, tooLate.Token) is > 0 and var count)
            {
                whole.Write(piece, 0, count);
                // The piece that lifts the length above 16384 leads to the check on an
                // Access.Player route, once, and 1048576 holds from then on. On other routes the
                // loop ends there and TooLarge follows.
                if (whole.Length <= LargestBodyOfStranger || largest == LargestBody || route.Access != Access.Player)
                    continue;

                // The transaction checks the token.
                await new Call(request, [], route.Access, this).InTransaction(static () => true);
                largest = LargestBody;
            }
        }
        catch (OperationCanceledException)
        {
            throw Refusal.Damaged();
        }
        catch (BadHttpRequestException fault)
        {
            throw fault.StatusCode == StatusCodes.Status413PayloadTooLarge ? TooLarge() : Refusal.Damaged();
        }
        if (whole.Length > largest)
            throw TooLarge();
        var body = whole.ToArray();
        // A missing digest is accepted. One that is present must match the computed text exactly,
        // so another algorithm or a second value is refused.
        return request.Headers[DigestHeader] is { Count: > 0 } digest && digest != Digest(body)
            ? throw Refusal.Damaged()
            : body;

        Refusal TooLarge() => Refusal.TooLarge($"A body has at most {largest} bytes.");
    }

    private static Task Refuse(HttpContext context, Refusal refusal, bool isV1) =>
        Send(context, refusal.Status, Envelopes.Failure(isV1, refusal));

    private static async Task Send(HttpContext context, int status, JsonNode reply)
    {
        var bytes = Encoding.UTF8.GetBytes(reply.ToJsonString());
        context.Response.StatusCode = status;
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = bytes.Length;
        context.Response.Headers[DigestHeader] = Digest(bytes);
        await context.Response.Body.WriteAsync(bytes);
    }

    private static string Digest(byte[] body) => $"sha-256=:{Convert.ToBase64String(SHA256.HashData(body))}:";
}
