/*
 * Carries out one HTTP exchange and folds its result into a record: a status with its text, or an
 * error with status 0. Bodies are hashed in both directions, so a reply that doesn't match its
 * digest becomes an error. A status such as 404 or 500 is a reply, not an Error, and callers have
 * to look at Status themselves.
 */
using System.Net;
using System.Security.Cryptography;

namespace Game.Backend;

/// <summary>How one exchange with the server ended.</summary>
/// <param name="Status">The HTTP status; 0 when no whole reply came.</param>
/// <param name="Error">Why none came.</param>
public sealed record Transfer(int Status, string Text, GWException? Error)
{
    private const string DigestHeader = "Content-Digest";

    internal static Transfer Failed(GWException error) => new(0, "", error);

    /// <summary>Never throws: whatever goes wrong is an outcome.</summary>
    internal static async Task<Transfer> Run(HttpClient client, HttpRequestMessage request, CancellationToken giveUp)
    {
        try
        {
            using var sent = request;
            // Reading the content buffers it, so the same body can still be sent afterwards.
            if (request.Content != null)
                request.Headers.Add(DigestHeader, Digest(await request.Content.ReadAsByteArrayAsync(giveUp)));
            using var reply = await client.SendAsync(request, giveUp);
            var bytes = await reply.Content.ReadAsByteArrayAsync(giveUp);
            return reply.Headers.TryGetValues(DigestHeader, out var digests) && !digests.Contains(Digest(bytes))
                ? Failed(GWException.ServerError("Server error: the reply was damaged on its way"))
                : new((int)reply.StatusCode, System.Text.Encoding.UTF8.GetString(bytes), null);
        }
        catch (Exception fault) when (fault is HttpRequestException or IOException)
        {
            // Code -10, which the reachability check shows as Offline. All other faults, a
            // cancellation through giveUp among them, get -20 below and count as Error.
            return Failed(GWException.NoNetwork(fault));
        }
        catch (Exception fault)
        {
            return Failed(GWException.ServerError($"Server error: {fault.Message}"));
        }
    }

    /// <summary>As in "404 Not Found".</summary>
    internal string DescribeStatus()
    {
        // A fresh message supplies the standard phrase for its code; for one without a phrase,
        // such as 599, only the number and a space remain.
        using var standard = new HttpResponseMessage((HttpStatusCode)Status);
        return $"{Status} {standard.ReasonPhrase}";
    }

    private static string Digest(byte[] body) => $"sha-256=:{Convert.ToBase64String(SHA256.HashData(body))}:";
}
