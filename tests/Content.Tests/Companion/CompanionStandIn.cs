using System.Collections.Concurrent;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Ironwake.Content.Tests.Companion;

/// <summary>Stands in for the companion service on a free port: it notes what it is asked, and fails when it is told to.</summary>
public sealed class CompanionStandIn : IDisposable
{
    private readonly WebApplication _application;

    public CompanionStandIn()
    {
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        _application = builder.Build();
        _application.Run(AnswerAsync);
        Task.Run(() => _application.StartAsync()).Wait();
    }

    public string Address => _application.Urls.Single();

    /// <summary>Method, path, kind of body and body of each.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public IEnumerable<string> Posts => Requests.Where(request => request.StartsWith("POST"));

    /// <summary>By path, how many of the next requests fail.</summary>
    public ConcurrentDictionary<string, int> Failures { get; } = [];

    public void Dispose() => Task.Run(() => _application.DisposeAsync().AsTask()).Wait();

    private async Task AnswerAsync(HttpContext context)
    {
        HttpRequest request = context.Request;
        using StreamReader body = new(request.Body);
        Requests.Enqueue($"{request.Method} {request.Path} {request.ContentType} {await body.ReadToEndAsync()}".TrimEnd());
        if (Failures.AddOrUpdate(request.Path, -1, (_, left) => left - 1) >= 0)
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
    }
}
