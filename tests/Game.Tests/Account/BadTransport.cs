/*
 * Carries requests to an OwnServer over a line that misbehaves by chance, with the seed fixing the
 * sequence of draws. Carry reads the body and lets Meddle draw what happens: six outcomes in
 * twenty do harm, the other fourteen deliver normally. Requests put into heldBack reach the server
 * later, between others or when DeliverAllThatIsLate empties the list.
 */
namespace Game.Tests.Account;

/// <summary>Drops, repeats, damages, and holds requests back to deliver them long after later ones.</summary>
internal sealed class BadTransport(OwnServer server, int seed)
{
    private readonly Random random = new(seed);
    private readonly List<(HttpRequestMessage Request, byte[] Body)> heldBack = [];
    private readonly Lock gate = new();

    public Task<HttpResponseMessage> Carry(HttpRequestMessage request)
    {
        // One request at a time, since random and heldBack are shared; the work is done
        // synchronously because a lock cannot span an await.
        lock (gate)
            return Task.FromResult(Meddle(request, request.Content?.ReadAsByteArrayAsync().Result ?? []));
    }

    public void DeliverAllThatIsLate()
    {
        lock (gate)
            while (heldBack.Count > 0)
                DeliverOneThatIsLate();
    }

    private HttpResponseMessage Meddle(HttpRequestMessage request, byte[] body)
    {
        if (heldBack.Count > 0 && random.Next(8) == 0)
            DeliverOneThatIsLate();
        switch (random.Next(20))
        {
            case 0:
                throw new HttpRequestException("The request is lost.");
            case 1:
                Deliver(request, body);
                throw new HttpRequestException("The reply is lost.");
            case 2:
                heldBack.Add((request, body));
                throw new TaskCanceledException("The request takes too long.");
            // The server gets this request twice now and a third time when it is taken from
            // heldBack.
            case 3:
                heldBack.Add((request, body));
                Deliver(request, body);
                return Deliver(request, body);
            case 4:
                return Deliver(request, Damage(body));
            case 5:
                var reply = Deliver(request, body);
                reply.Content = new ByteArrayContent(Damage(reply.Content.ReadAsByteArrayAsync().Result));
                return reply;
            default:
                return Deliver(request, body);
        }
    }

    private void DeliverOneThatIsLate()
    {
        var index = random.Next(heldBack.Count);
        var (request, body) = heldBack[index];
        heldBack.RemoveAt(index);
        Deliver(request, body);
    }

    // A digit becomes another, which is the damage that no JSON reader notices.
    private byte[] Damage(byte[] bytes)
    {
        var digits = Enumerable.Range(0, bytes.Length).Where(index => char.IsAsciiDigit((char)bytes[index])).ToList();
        var damaged = bytes.ToArray();
        // Flipping the lowest bit keeps a digit a digit: 4 (0x34) becomes 5, 9 becomes 8. Without
        // digits the copy stays as it was.
        if (digits.Count > 0)
            damaged[digits[random.Next(digits.Count)]] ^= 1;
        return damaged;
    }

    private HttpResponseMessage Deliver(HttpRequestMessage request, byte[] body)
    {
        // A request message can be sent only once, so each delivery makes its own from the stored
        // bytes.
        var copy = new HttpRequestMessage(request.Method, request.RequestUri) { Content = new ByteArrayContent(body) };
        foreach (var (name, values) in request.Headers.NonValidated)
            copy.Headers.TryAddWithoutValidation(name, values);
        return server.Deliver(copy).GetAwaiter().GetResult();
    }
}
