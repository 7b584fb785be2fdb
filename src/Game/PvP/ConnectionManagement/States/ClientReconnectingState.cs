using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Infrastructure;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A guest that tries to get back to its host. A battle can't be rejoined, so the game never enters it.</summary>
public sealed class ClientReconnectingState(ConnectionManager manager, IPublisher<ReconnectMessage> progress) : ClientConnectingState(manager)
{
    private const int MaxAttempts = ConnectionManager.NbReconnectAttempts;

    private static readonly TimeSpan TimeBetweenAttempts = TimeSpan.FromSeconds(5);

    private string _lobbyCode = "";
    private int _nbAttempts;

    private bool IsRefusalFinal => Enum.TryParse(Session.DisconnectReason, out ConnectStatus status)
        && status is ConnectStatus.ServerFull or ConnectStatus.UserRequestedDisconnect or ConnectStatus.IncompatibleBuildType or ConnectStatus.HostEndedSession;

    public override void Enter()
    {
        _nbAttempts = 0;
        _lobbyCode = Lobbies.CurrentNimbusLobby?.LobbyCode ?? "";
        ReconnectAsync().Forget("Reconnecting");
    }

    public override void Exit() => progress.Publish(new ReconnectMessage(MaxAttempts, MaxAttempts));

    public override void OnClientDisconnect(ulong clientId)
    {
        if (_nbAttempts >= MaxAttempts || IsRefusalFinal)
            Manager.ChangeState(Manager.Offline);
        else
            ReconnectAsync().Forget("Reconnecting");
    }

    private async Task ReconnectAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        if (_nbAttempts > 0)
            await GameHost.Current.Delay(TimeBetweenAttempts);
        if (left.IsCancellationRequested)
            return;

        Log.Information($"PVP: CLIENT lost connection to HOST (LobbyCode={_lobbyCode}) - attempting reconnect");
        Session.Shutdown();
        string lobbyId = Manager.LocalLobby.LobbyID ?? "";
        Log.Information($"PVP: CLIENT reconnect attempt {_nbAttempts + 1}/{MaxAttempts} (LobbyID={lobbyId})");
        progress.Publish(new ReconnectMessage(_nbAttempts++, MaxAttempts));

        bool isWelcome = _lobbyCode.Length == 0 || await Lobbies.ReconnectToLobbyAsync(lobbyId) is not null;
        if (left.IsCancellationRequested)
            return;

        if (isWelcome)
        {
            await ConnectClientAsync();
            return;
        }

        Log.Warning($"PVP: CLIENT reconnect failed (LobbyID={lobbyId}, Attempt={_nbAttempts}/{MaxAttempts})");
        OnClientDisconnect(NetSession.HostId);
    }
}
