using Ironwake.Engine;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>The stages on the way to a battle, below the screens.</summary>
public abstract class MeetingFixture : OnlineFixture<ScreenlessDevice>
{
    protected const string EnemyLeft = "EnemyLeft";
    protected const string NetworkError = "NetworkError";
    protected const string LobbyEnded = "Matchmaking/LobbyEnded";
    protected const string NoArena = "Matchmaking/CouldNotEstablishArena";
    protected const string CouldNotLoad = "Matchmaking/CouldNotLoadArena";

    /// <returns>The lobby's code.</returns>
    protected string OpenLobby(bool isPrivate)
    {
        Host.Do(game => (isPrivate ? game.HostPrivatelyAsync() : game.SearchAsync()).Forget("Hosting"));
        WaitUntil(() => Host.Ask(game => isPrivate ? ScreenlessDevice.Lobby is not null : OnlineDevice.IsHosting));
        WaitUntil(() => isPrivate || ListLobbies() is not []);
        return Host.Ask(_ => ScreenlessDevice.Lobby!.LobbyCode!);
    }

    protected void Join(Remote<ScreenlessDevice> player, bool isPrivate, string code)
    {
        player.Do(game => (isPrivate ? game.JoinAsync(code) : game.SearchAsync()).Forget("Joining"));
        WaitUntil(() => player.Ask(game => ScreenlessDevice.Lobby is not null || game.Screen.IsRefused));
    }

    protected void Meet(bool isPrivate)
    {
        Join(Guest, isPrivate, OpenLobby(isPrivate));
        WaitForBattle();
    }

    protected void WaitForBattle() => WaitUntil(() => Host.Ask(game => game.IsInBattle) && Guest.Ask(game => game.IsInBattle));

    /// <param name="messageKey">Empty for no message.</param>
    protected void AssertComesHome(Remote<ScreenlessDevice> player, string messageKey)
    {
        WaitUntil(() => player.Ask(game => game.IsHome), what: $"is the {player.Name} home");
        player.Do(_ => Assert.Equal(messageKey == "" ? "" : Utils.Localisation.LocTableCache.CommonTable.GetString(messageKey), ScreenlessDevice.Message));
    }
}
