using Ironwake.Engine;
using Ironwake.PvP.Infrastructure;

namespace Ironwake.PvP.Lobbies;

/// <summary>Sends the service what has changed in the tracked lobby, one push at a time, and lets the host ping it.</summary>
public sealed class JoinedLobbyContentHeartbeat(LocalLobby localLobby, LocalLobbyUser localUser, UpdateRunner updateRunner, LobbyServiceFacade facade)
{
    private const float PeriodInS = 1.5f;

    private bool _isPushing;
    private bool _shouldPushData;

    public void BeginTracking()
    {
        updateRunner.Subscribe(OnUpdate, PeriodInS);
        localLobby.Changed += OnLocalLobbyChanged;
        _shouldPushData = true;
    }

    public void EndTracking()
    {
        _shouldPushData = false;
        updateRunner.Unsubscribe(OnUpdate);
        localLobby.Changed -= OnLocalLobbyChanged;
    }

    private void OnLocalLobbyChanged(LocalLobby lobby)
    {
        _shouldPushData = true;
        if (string.IsNullOrEmpty(lobby.LobbyID))
            EndTracking();
    }

    private void OnUpdate(float elapsed)
    {
        if (_isPushing)
            return;
        if (localUser.IsHost)
            facade.DoLobbyHeartbeat(elapsed);
        if (_shouldPushData)
            PushAsync().Forget("Pushing the lobby's data");
    }

    private async Task PushAsync()
    {
        (_shouldPushData, _isPushing) = (false, true);
        try
        {
            if (localUser.IsHost)
                await facade.UpdateLobbyDataAsync(localLobby.GetDataForNimbusServices());
            await facade.UpdatePlayerDataAsync(localUser.GetDataForNimbusServices());
        }
        finally
        {
            _isPushing = false;
        }
    }
}
