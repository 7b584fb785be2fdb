using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.Online.Client;
using static Ironwake.Online.LobbyExceptionReason;

namespace Ironwake.Services.Tests;

public sealed class LobbyTests : IDisposable
{
    private static readonly LobbyFilter[] OneFreeSlot = [new(LobbyField.AvailableSlots, FilterOperator.Equal, "1")];

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task PlayersComeAndGo()
    {
        OnlineClient host = await _server.SignIn("host"), guest = await _server.SignIn("guest"), third = await _server.SignIn("third");
        await AssertFails(NoOpenLobbies, guest.Lobbies.QuickJoin(null, null));
        Lobby lobby = await host.Lobbies.Create("Duel", 2, false, null, new LobbyData { ["Map"] = new("Rio"), ["Unset"] = new(null) });
        Assert.Matches("^[A-Z0-9]+$", lobby.LobbyCode);
        await AssertFails(LobbyConflict, host.Lobbies.JoinById(lobby.Id, null));
        await AssertFails(LobbyNotFound, guest.Lobbies.JoinByCode("NOSUCH", null));
        await AssertFails(ValidationError, guest.Lobbies.JoinById("", null));

        await AssertFails(NoOpenLobbies, guest.Lobbies.QuickJoin(null, null));
        await Match.Stand(host, lobby);
        await guest.Lobbies.QuickJoin(OneFreeSlot, new LobbyData { ["Name"] = new("Nell") });
        await AssertFails(LobbyFull, third.Lobbies.JoinByCode(lobby.LobbyCode!, null));
        await guest.Lobbies.UpdatePlayer(lobby.Id, guest.SignIn.PlayerId!, [], "seat", "code");
        await host.Lobbies.Update(lobby.Id, null, isPrivate: true);
        lobby = await host.Lobbies.Update(lobby.Id, new LobbyData { ["Region"] = new("local") }, isLocked: false);
        Assert.True(lobby.IsPrivate);
        Assert.Equal(["Map", Lobby.RelayCodeKey, "Region"], lobby.Data.Keys);
        Assert.Equal(("Nell", "seat"), (lobby.Players[1].Data["Name"].Value, lobby.Players[1].AllocationId));

        await AssertFails(PlayerNotFound, host.Lobbies.RemovePlayer(lobby.Id, third.SignIn.PlayerId!));
        await host.Lobbies.RemovePlayer(lobby.Id, host.SignIn.PlayerId!);
        Assert.Equal(guest.SignIn.PlayerId, (await guest.Lobbies.Reconnect(lobby.Id)).HostId);
        await guest.Lobbies.RemovePlayer(lobby.Id, guest.SignIn.PlayerId!);
        await AssertFails(LobbyNotFound, third.Lobbies.JoinByCode(lobby.LobbyCode!, null));

        _server.Stop();
        await AssertFails(RequestTimeOut, host.Lobbies.Get(lobby.Id));
    }

    [Fact]
    public async Task APlayerIsInOneLobbyAndComesBackUnlessTheHostHasRemovedThem()
    {
        OnlineClient guest = await _server.SignIn("guest");
        ILobbies friend = (await _server.SignIn("friend")).Lobbies;
        Lobby home = await friend.Create("home", 2, isPrivate: true, null, null);
        (_, Lobby open) = await Open("open");
        await guest.Lobbies.JoinByCode(home.LobbyCode!, null);
        await guest.Lobbies.JoinById(open.Id, null);
        Assert.Single((await friend.Get(home.Id)).Players);

        await guest.Lobbies.JoinByCode(home.LobbyCode!, null);
        await friend.RemovePlayer(home.Id, guest.SignIn.PlayerId!);
        await AssertFails(Forbidden, guest.Lobbies.JoinByCode(home.LobbyCode!, null));

        Lobby own = await guest.Lobbies.Create("own", 2, isPrivate: false, null, null);
        await guest.Lobbies.JoinById((await Open("another")).Lobby.Id, null);
        await AssertFails(LobbyNotFound, guest.Lobbies.Get(own.Id));
    }

    [Fact]
    public async Task ALobbyIsListedOnlyWhileItsHostStandsAtTheRelayThatItNames()
    {
        (ILobbies host, Lobby lobby) = await Open("Duel");
        ITransport link = await Match.Stand(await _server.SignIn("Duel"), lobby);
        string code = (await host.Get(lobby.Id)).Data[Lobby.RelayCodeKey].Value!;

        await host.Update(lobby.Id, new LobbyData { [Lobby.RelayCodeKey] = new("NOSUCH"), ["Decoy"] = new(code) });
        Assert.Empty(await host.Query(16, null, null));
        await host.Update(lobby.Id, new LobbyData { [Lobby.RelayCodeKey] = new(code) });
        Assert.Single(await host.Query(16, null, null));

        link.Close();
        while (await host.Query(16, null, null) is not [])
            await Task.Delay(1);
    }

    [Fact]
    public async Task AQueryShowsThePublicSideOfOpenLobbiesInOrder()
    {
        await OpenAtRelay("old", score: 500);
        _server.MoveClock(TimeSpan.FromSeconds(1));
        await OpenAtRelay("weak", score: 90);
        await OpenAtRelay("strong", score: 100);
        (ILobbies recluse, Lobby hidden) = await OpenAtRelay("private");
        await recluse.Update(hidden.Id, null, isPrivate: true);
        await OpenAtRelay("roomy", maxPlayers: 3);
        (ILobbies host, Lobby locked) = await OpenAtRelay("locked");
        await host.Update(locked.Id, null, isLocked: true);

        ILobbies seeker = (await _server.SignIn()).Lobbies;
        List<Lobby> found = await seeker.Query(16, OneFreeSlot, [new(LobbyField.Created, false), new(LobbyField.Number1, false)]);
        Assert.Equal(["strong", "weak", "old"], found.Select(lobby => lobby.Name));
        Assert.All(found, lobby => Assert.True(lobby.LobbyCode is null && lobby.Data.ContainsKey("Score") && !lobby.Data.ContainsKey("Plan")));
        await AssertFails(LobbyLocked, seeker.JoinById(locked.Id, null));
    }

    [Fact]
    public async Task ASilentLobbyIsUnlistedAndLaterGone()
    {
        (ILobbies host, Lobby lobby) = await OpenAtRelay("Duel");
        foreach (TimeSpan time in (TimeSpan[])[TimeSpan.FromSeconds(31), TimeSpan.FromDays(-1)])
        {
            _server.MoveClock(time);
            Assert.Empty(await host.Query(16, null, null));
            await host.Ping(lobby.Id);
            Assert.Single(await host.Query(16, null, null));
        }

        _server.MoveClock(TimeSpan.FromMinutes(6));
        await AssertFails(LobbyNotFound, host.Get(lobby.Id));
    }

    private static async Task AssertFails(LobbyExceptionReason reason, Task request) =>
        Assert.Equal(reason, (await Assert.ThrowsAsync<LobbyServiceException>(() => request)).Reason);

    private async Task<(ILobbies Host, Lobby Lobby)> OpenAtRelay(string name, int score = 0, int maxPlayers = 2)
    {
        (ILobbies host, Lobby lobby) = await Open(name, score, maxPlayers);
        await Match.Stand(await _server.SignIn(name), lobby);
        return (host, lobby);
    }

    private async Task<(ILobbies Host, Lobby Lobby)> Open(string name, int score = 0, int maxPlayers = 2)
    {
        ILobbies host = (await _server.SignIn(name)).Lobbies;
        LobbyData data = new() { ["Score"] = new($"{score}", EntryVisibility.Public, LobbyField.Number1), ["Plan"] = new("for members") };
        return (host, await host.Create(name, maxPlayers, isPrivate: false, null, data));
    }
}
