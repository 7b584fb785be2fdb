using System.Net.Http.Headers;
using System.Text.Json;

namespace Ironwake.Online;

/// <summary>Requests to services that aren't the game's server, and of whose answers only the status counts.</summary>
public static class WebRequests
{
    private static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };
    private static int _numRunning;

    /// <summary>Whether an answer is still to come.</summary>
    public static bool IsBusy => Volatile.Read(ref _numRunning) > 0;

    /// <summary>A POST of the body as JSON, or a GET without one. An address that can't be used faults the task.</summary>
    public static async Task<WebResult> SendAsync(string address, object? body, TimeSpan timeLimit)
    {
        Uri uri = new(address);
        if (uri.Scheme != Uri.UriSchemeHttps && !uri.IsLoopback)
            throw new NotSupportedException("Beyond this machine there is only HTTPS.");

        using HttpRequestMessage request = new(body is null ? HttpMethod.Get : HttpMethod.Post, uri);
        if (body is not null)
        {
            request.Content = new ByteArrayContent(JsonSerializer.SerializeToUtf8Bytes(body, JsonSerializerOptions.Web));
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        }

        Interlocked.Increment(ref _numRunning);
        try
        {
            return await Task.Run(() => SendAsync(request, timeLimit));
        }
        finally
        {
            Interlocked.Decrement(ref _numRunning);
        }
    }

    private static async Task<WebResult> SendAsync(HttpRequestMessage request, TimeSpan timeLimit)
    {
        using CancellationTokenSource limit = new(timeLimit);
        try
        {
            using HttpResponseMessage response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            return new WebResult((int)response.StatusCode, response.IsSuccessStatusCode ? null : response.StatusCode.ToString());
        }
        catch (HttpRequestException exception)
        {
            return new WebResult(0, exception.Message);
        }
        catch (OperationCanceledException)
        {
            return new WebResult(0, "Request timeout");
        }
    }
}
