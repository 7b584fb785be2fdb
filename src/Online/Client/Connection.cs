using System.Diagnostics;
using System.Net.Http.Headers;
using System.Text.Json;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>Speaks HTTP with one server. The work is done off the caller's thread.</summary>
internal sealed class Connection : IDisposable
{
    private const int LongestReply = 8 * 1024 * 1024;
    private const int LongestReason = 200;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private readonly Lazy<HttpClient> _http;
    private readonly Func<Task>? _prepareServer;
    private int _numOfRunning;

    public Connection(ServerAddress server, Func<Task>? prepareServer)
    {
        Server = server;
        _prepareServer = prepareServer;
        _http = new(() => new HttpClient(server.CreateHandler())
        {
            BaseAddress = server.Uri,
            Timeout = Patience,
            MaxResponseContentBufferSize = LongestReply,
        });
    }

    public ServerAddress Server { get; }

    /// <summary>Whether a caller has yet to get its answer.</summary>
    public bool IsBusy => Volatile.Read(ref _numOfRunning) > 0;

    public Task<TReply> Post<TRequest, TReply>(Route<TRequest, TReply> route, TRequest request, string? token)
    {
        // Written at once: the caller may change what it passed.
        byte[] body = WireFormat.Write(request);
        return Run(() => Post<TReply>(route.Path, body, token));
    }

    /// <summary>The first request of a run has much to load, so all of it is done off the caller's thread.</summary>
    public Task<SignInReply> SignIn(Func<byte[]> getSecret) =>
        Run(() => Post<SignInReply>(Routes.SignIn.Path, WireFormat.Write(new SignInRequest(getSecret())), token: null));

    /// <summary>Asks whether the server is well, and measures the way there and back.</summary>
    /// <param name="token">Without one it counts for the address, which a whole hall may share.</param>
    public Task<(HealthReply Reply, TimeSpan Time)> CheckHealth(TimeSpan limit, string? token = null) => Run(async () =>
    {
        using CancellationTokenSource patience = new(limit);
        long start = Stopwatch.GetTimestamp();
        HealthReply reply = await Send<HealthReply>(Authorised(new HttpRequestMessage(HttpMethod.Get, Routes.Health), token), patience.Token);
        return (reply, Stopwatch.GetElapsedTime(start));
    });

    public void Dispose()
    {
        if (_http.IsValueCreated)
            _http.Value.Dispose();
    }

    private async Task<T> Run<T>(Func<Task<T>> request)
    {
        Interlocked.Increment(ref _numOfRunning);
        try
        {
            Task<T> running = Task.Run(async () =>
            {
                await (_prepareServer?.Invoke() ?? Task.CompletedTask);
                return await request();
            });

            // The caller's host may end before the answer comes, and the failure is then nobody's concern.
            _ = running.ContinueWith(ended => ended.Exception, TaskScheduler.Default);
            return await running;
        }
        finally
        {
            Interlocked.Decrement(ref _numOfRunning);
        }
    }

    private Task<TReply> Post<TReply>(string path, byte[] body, string? token)
    {
        HttpRequestMessage message = new(HttpMethod.Post, path) { Content = new ByteArrayContent(body) };
        message.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        return Send<TReply>(Authorised(message, token), CancellationToken.None);
    }

    private static HttpRequestMessage Authorised(HttpRequestMessage message, string? token)
    {
        if (token is not null)
            message.Headers.TryAddWithoutValidation("Authorization", $"Bearer {token}");
        return message;
    }

    private async Task<TReply> Send<TReply>(HttpRequestMessage request, CancellationToken cancellation)
    {
        try
        {
            using (request)
            using (HttpResponseMessage response = await _http.Value.SendAsync(request, cancellation))
            {
                byte[] body = await response.Content.ReadAsByteArrayAsync(cancellation);
                return response.IsSuccessStatusCode ? WireFormat.Read<TReply>(body) : throw ReadRefusal(response, body);
            }
        }
        catch (HttpRequestException exception) when (exception.InnerException is System.Security.Authentication.AuthenticationException)
        {
            throw new RequestFailedException(ErrorCodes.Untrusted, $"{Server.Uri.Authority} can't be trusted: {exception.GetBaseException().Message}", exception);
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException or ObjectDisposedException)
        {
            throw new RequestFailedException(ErrorCodes.Unreachable, $"{Server.Uri.Authority} can't be reached: {exception.GetBaseException().Message}", exception);
        }
        catch (JsonException exception)
        {
            throw new RequestFailedException(ErrorCodes.Nonsense, "The server's answer can't be read.", exception);
        }
    }

    private static RequestFailedException ReadRefusal(HttpResponseMessage response, byte[] body)
    {
        ErrorReply error;
        try
        {
            error = WireFormat.Read<ErrorReply>(body);
        }
        catch (JsonException)
        {
            error = new ErrorReply((int)response.StatusCode, $"The server answers {(int)response.StatusCode}.");
        }

        return new RequestFailedException(error.Code, error.Message[..Math.Min(error.Message.Length, LongestReason)])
        {
            RetryAfterSeconds = (int)(response.Headers.RetryAfter?.Delta?.TotalSeconds ?? 0),
        };
    }
}
