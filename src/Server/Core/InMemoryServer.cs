/*
 * Lets an HttpClient in the same process call the ASP.NET Core application without a socket.
 * StartAsync keeps a delegate that runs one request through the application; the handler waits for
 * the start, describes the request as features, calls that delegate and turns the buffered
 * response into a message. The delegate is the shared state: it is null before the start and after
 * the stop.
 */
using System.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.Hosting;

namespace Server.Core;

/// <summary>
/// Stands where Kestrel would, and takes its requests from an <see cref="HttpMessageHandler"/> in the same process.
/// </summary>
/// <remarks>It is the lifetime too: the usual one would take Ctrl+C away from the game.</remarks>
internal sealed class InMemoryServer : IServer, IHostLifetime
{
    public static readonly Uri Address = new("http://localhost/");

    private Func<IFeatureCollection, Task>? process;

    public IFeatureCollection Features { get; } = new FeatureCollection();

    public HttpMessageHandler CreateHandler(Task started) => new Handler(this, started);

    /// <summary>
    /// The type of the context is known only in this call, so the delegate hides it from the
    /// handler.
    /// </summary>
    public Task StartAsync<TContext>(IHttpApplication<TContext> application, CancellationToken cancellationToken)
        where TContext : notnull
    {
        process = async features =>
        {
            var context = application.CreateContext(features);
            await application.ProcessRequestAsync(context);
            application.DisposeContext(context, null);
        };
        return Task.CompletedTask;
    }

    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    /// <summary>
    /// Serves both interfaces, so it may run more than once; setting null again changes nothing.
    /// </summary>
    public Task StopAsync(CancellationToken cancellationToken)
    {
        Dispose();
        return Task.CompletedTask;
    }

    public void Dispose() => process = null;

    private sealed class Handler(InMemoryServer server, Task started) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request, CancellationToken cancellationToken)
        {
            await started;
            // Read once into a local: a request that got the delegate goes on even if the server
            // stops meanwhile.
            var process = server.process ?? throw new HttpRequestException("The server has stopped.");
            var (response, body) = (new HttpResponseFeature(), new MemoryStream());
            // No connection feature is set, so the remote address is null. Doorkeeper.AddressOf
            // makes it empty, and no limits apply.
            var features = new FeatureCollection();
            features.Set<IHttpRequestFeature>(await Describe(request));
            features.Set<IHttpResponseFeature>(response);
            features.Set<IHttpResponseBodyFeature>(new StreamResponseBodyFeature(body));
            await process(features);

            var content = new ByteArrayContent(body.ToArray());
            var reply = new HttpResponseMessage((HttpStatusCode)response.StatusCode) { Content = content };
            // The message refuses content headers such as Content-Type among its own, and then
            // they go to the content.
            foreach (var (name, values) in response.Headers)
                if (!reply.Headers.TryAddWithoutValidation(name, values.ToString()))
                    reply.Content.Headers.TryAddWithoutValidation(name, values.ToString());
            return reply;
        }

        private static async Task<HttpRequestFeature> Describe(HttpRequestMessage request)
        {
            // The path is unescaped, "/a%20b" becoming "/a b", while the query stays as it was
            // sent.
            var feature = new HttpRequestFeature
            {
                Protocol = "HTTP/1.1",
                Scheme = Address.Scheme,
                Method = request.Method.Method,
                Path = PathString.FromUriComponent(request.RequestUri!).Value!,
                QueryString = request.RequestUri!.Query,
                Body = new MemoryStream(request.Content == null ? [] : await request.Content.ReadAsByteArrayAsync()),
            };
            // Headers of request.Content aren't among these, so ContentLength is null and
            // FrontDesk starts with a piece of 256 bytes.
            foreach (var (name, values) in request.Headers.NonValidated)
                feature.Headers[name] = values.ToString();
            return feature;
        }
    }
}
