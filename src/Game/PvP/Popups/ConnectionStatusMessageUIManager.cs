using Ironwake.Engine;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Infrastructure;

namespace Ironwake.PvP.Popups;

/// <summary>Turns connection statuses and attempts to reconnect into popups.</summary>
public sealed class ConnectionStatusMessageUIManager : SceneComponent, INetworkObject
{
    private readonly DisposableGroup _subscriptions = new();
    private PopupPanel? _currentReconnectPopup;

    public void Initialize(ISubscriber<ConnectStatus> statuses, ISubscriber<ReconnectMessage> reconnectMessages)
    {
        _subscriptions.Add(statuses.Subscribe(OnConnectStatus));
        _subscriptions.Add(reconnectMessages.Subscribe(OnReconnectMessage));
    }

    public void DestroyNetworkObject() => SceneObject.Destroy();

    protected override void OnDisabled()
    {
        _subscriptions.Dispose();
        CloseReconnectPopup();
    }

    private static void OnConnectStatus(ConnectStatus status)
    {
        if (status is ConnectStatus.Undefined or ConnectStatus.Success or ConnectStatus.UserRequestedDisconnect or ConnectStatus.Reconnecting)
            return;
        if (!Enum.IsDefined(status))
        {
            Log.Warning($"New ConnectStatus {status} has been added, but no connect message defined for it.");
            return;
        }

        string title = PopupTexts.Get(status is ConnectStatus.GenericDisconnect or ConnectStatus.HostEndedSession ? "Disconnected" : "ConnectionFailed");
        string text = PopupTexts.Get($"Status/{status}");
        if (status != ConnectStatus.ServerFull)
            Log.Information(title + text);
        PopupManager.ShowPopupPanel(title, text);
    }

    private void OnReconnectMessage(ReconnectMessage message)
    {
        if (message.CurrentAttempt == message.MaxAttempt)
        {
            CloseReconnectPopup();
            return;
        }

        (string title, string text) = (PopupTexts.Get("ConnectionLost"), PopupTexts.Get("Reconnecting", message.CurrentAttempt + 1, message.MaxAttempt));
        if (_currentReconnectPopup.Exists())
            _currentReconnectPopup.SetupPopupPanel(title, text, closableByUser: false);
        else
            _currentReconnectPopup = PopupManager.ShowPopupPanel(title, text, closableByUser: false);
    }

    private void CloseReconnectPopup()
    {
        _currentReconnectPopup?.Hide();
        _currentReconnectPopup = null;
    }
}
