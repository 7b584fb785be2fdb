using System.Globalization;
using System.Text.Json;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Accounts;
using Ironwake.Services.Configuration;
using Ironwake.Services.Economy;
using Ironwake.Services.Leaderboards;
using Ironwake.Services.Lobbies;
using Ironwake.Services.Relay;
using Ironwake.Services.Saves;
using Ironwake.Services.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;

namespace Ironwake.Services.Hosting;

/// <summary>Leads each route to its service. Who asks comes from the token, and from nowhere else.</summary>
internal sealed class Endpoints(WebApplication app)
{
    public static Task Refuse(HttpContext context, Refusal refusal)
    {
        context.Response.StatusCode = refusal.Status;
        if (refusal.RetryAfter is { } pause)
            context.Response.Headers.RetryAfter = pause.TotalSeconds.ToString(CultureInfo.InvariantCulture);
        return Answer(context, new ErrorReply(refusal.Code, refusal.Message));
    }

    /// <summary>
    /// Takes a request in whole before anything is done for it. So a slow sender takes no turn from others, and half of an
    /// object, which is ten times its bytes, never lies in memory.
    /// </summary>
    public static Task Receive(HttpContext context, RequestDelegate next) => Guarded(async _ =>
    {
        context.Request.Body = await ReadWhole(context);
        await next(context);
    })(context);

    public void MapAll()
    {
        HealthReply health = new("ok", Get<ServicesOptions>().Region);
        app.MapGet(Routes.Health, Guarded(async context =>
        {
            await Get<Database>().Check();
            await Answer(context, health);
        }));

        AccountService accounts = Get<AccountService>();
        app.MapPost(Routes.SignIn.Path, Guarded(async context => await Answer(context, await accounts.SignIn(await Read<SignInRequest>(context), context))));
        MapCommand(Routes.SetName, accounts.SetName);

        SaveService saves = Get<SaveService>();
        Map(Routes.LoadSaves, saves.Load);
        MapCommand(Routes.PutSaves, saves.Put);
        MapCommand(Routes.DeleteSave, saves.Delete);
        Map(Routes.ListSaves, (player, _) => saves.Keys(player));

        ConfigurationService configuration = Get<ConfigurationService>();
        Map(Routes.Configuration, (_, _) => configuration.Read());

        EconomyService economy = Get<EconomyService>();
        Map(Routes.Purchases, (_, _) => Task.FromResult(economy.Purchases));
        Map(Routes.Balances, (player, _) => economy.Balances(player));
        Map(Routes.Inventory, (player, _) => economy.Inventory(player));
        MapCommand(Routes.SetBalance, economy.SetBalance);
        Map(Routes.Buy, economy.Buy);

        LeaderboardService boards = Get<LeaderboardService>();
        MapCommand(Routes.AddScore, boards.Add);
        Map(Routes.Scores, (_, board) => boards.Scores(board));

        MapLobbies(Get<LobbyService>());
        MapRelay(Get<AllocationService>(), Get<RelayService>());
    }

    private void MapLobbies(LobbyService lobbies)
    {
        Map(Routes.CreateLobby, lobbies.Create);
        Map(Routes.JoinLobbyById, lobbies.JoinById);
        Map(Routes.JoinLobbyByCode, lobbies.JoinByCode);
        Map(Routes.QuickJoinLobby, lobbies.QuickJoin);
        Map(Routes.QueryLobbies, (_, query) => lobbies.Query(query));
        Map(Routes.GetLobby, lobbies.Get);
        Map(Routes.ReconnectToLobby, lobbies.Reconnect);
        Map(Routes.UpdateLobby, lobbies.Update);
        Map(Routes.UpdatePlayer, lobbies.UpdatePlayer);
        MapCommand(Routes.RemovePlayer, lobbies.RemovePlayer);
        MapCommand(Routes.DeleteLobby, lobbies.Delete);
        MapCommand(Routes.PingLobby, lobbies.Ping);
    }

    private void MapRelay(AllocationService allocations, RelayService relay)
    {
        Map(Routes.Allocate, allocations.Allocate);
        Map(Routes.JoinCode, allocations.JoinCode);
        Map(Routes.JoinRelay, allocations.Join);
        app.Map(Routes.RelaySocket + "{allocation:guid}", Guarded(context =>
            relay.Serve(GetPlayer(context), Guid.Parse((string)context.Request.RouteValues["allocation"]!), context)));
    }

    private void MapCommand<TRequest>(Route<TRequest, Nothing> route, Func<string, TRequest, Task> carryOut) => Map(route, async (player, request) =>
    {
        await carryOut(player, request);
        return Nothing.Value;
    });

    private void Map<TRequest, TReply>(Route<TRequest, TReply> route, Func<string, TRequest, Task<TReply>> answer) =>
        Map(route, (player, request, _) => answer(player, request));

    private void Map<TRequest, TReply>(Route<TRequest, TReply> route, Func<string, TRequest, HttpContext, Task<TReply>> answer) =>
        app.MapPost(route.Path, Guarded(async context => await Answer(context, await answer(GetPlayer(context), await Read<TRequest>(context), context))));

    private T Get<T>() where T : notnull => app.Services.GetRequiredService<T>();

    private static string GetPlayer(HttpContext context) =>
        context.User.Identity?.Name ?? throw new Refusal(ErrorCodes.Unauthorised, "The request has no valid token.");

    private static RequestDelegate Guarded(RequestDelegate handle) => async context =>
    {
        try
        {
            await handle(context);
        }
        catch (Refusal refusal)
        {
            // A match that outlasts the database has long had its answer.
            if (!context.Response.HasStarted)
                await Refuse(context, refusal);
        }
    };

    private static async Task<T> Read<T>(HttpContext context)
    {
        try
        {
            return await WireFormat.ReadAsync<T>(context.Request.Body);
        }
        catch (JsonException exception)
        {
            throw new Refusal(ErrorCodes.Malformed, $"The request can't be read at {exception.Path ?? "$"}.");
        }
    }

    private static async Task<MemoryStream> ReadWhole(HttpContext context)
    {
        try
        {
            MemoryStream body = new();
            await context.Request.Body.CopyToAsync(body);
            body.Position = 0;
            return body;
        }
        catch (BadHttpRequestException exception)
        {
            throw new Refusal(exception.StatusCode, exception.Message);
        }
        catch (Exception exception) when (exception is IOException or OperationCanceledException)
        {
            // They have gone, or talk nonsense. Else the framework would go on reading, and log that it can't.
            context.Abort();
            throw new Refusal(ErrorCodes.Malformed, exception.Message);
        }
    }

    private static Task Answer<T>(HttpContext context, T reply) => context.Response.WriteAsJsonAsync(reply, WireFormat.Options);
}
