using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP.Battle;

/// <summary>The panel with the heckles of the player's loadout. It and the informator are never open together.</summary>
public sealed class PvPHecklePanelController
{
    private UIManager _uiManager = null!;

    public required CanvasGroupButton HecklesButton { get; init; }

    public required SlidingPanel HecklePanel { get; init; }

    /// <summary>Puts one more button on the panel.</summary>
    public required Func<PvPHeckleButton> AddHeckleButton { get; init; }

    public bool IsOpened => HecklePanel.TargetState == PanelState.Shown;

    public void Initialise(
        SingleSoundPlayer soundPlayer, UIManager uiManager, ItemDetailsManager itemDetails, IClickableEmitter background, Action<int> sendHeckle)
    {
        _uiManager = uiManager;
        HecklesButton.Initialise(soundPlayer, OnHeckleButtonClicked);
        HecklePanel.Initialise();
        foreach (int heckle in DataProvider.GameModel.PlayerLoadout.CurrentHeckles)
            AddHeckleButton().StaticInitialise(soundPlayer, heckle, Send);

        background.Clicked += (_, _) => Hide();
        itemDetails.SelectedItem.ValueChanged += (_, _) =>
        {
            if (itemDetails.SelectedItem.Value is not null)
                Hide();
        };

        void Send(int heckle)
        {
            sendHeckle(heckle);
            Hide();
        }
    }

    public void Show()
    {
        HecklesButton.IsSelected = true;
        HecklePanel.Show();
    }

    public void Hide()
    {
        HecklesButton.IsSelected = false;
        HecklePanel.Hide();
    }

    private void OnHeckleButtonClicked()
    {
        if (IsOpened)
        {
            Hide();
            return;
        }

        Show();
        _uiManager.HideItemDetails();
    }
}

/// <summary>One of the player's heckles. It can be sent once in a battle.</summary>
public sealed record PvPHeckleButton(CanvasGroupButton HeckleButton, Label Message)
{
    public void StaticInitialise(SingleSoundPlayer soundPlayer, int heckleIndex, Action<int> send)
    {
        Message.Text = LocTableCache.HecklesTable.GetString(StaticData.Heckles[heckleIndex].StringKeyBase);
        HeckleButton.Initialise(soundPlayer, SendHeckleMessage);

        void SendHeckleMessage()
        {
            HeckleButton.Enabled = false;
            send(heckleIndex);
        }
    }
}

/// <summary>Carries a heckle to both devices, where it is shown on the side of the player who sent it.</summary>
public sealed class PvPHeckleMessageManager : NetComponent
{
    private readonly Dictionary<Team, int> _numOfSent = [];
    private NetCall<int>? _send;
    private NetCall<(int HeckleIndex, Team Sender)>? _display;

    public required HeckleMessage LeftMessage { get; init; }

    public required HeckleMessage RightMessage { get; init; }

    /// <summary>Without a session nothing happens.</summary>
    public void SendHeckle(int heckleIndex) => _send?.Send(heckleIndex);

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _send = registry.ToHost<int>(SendHeckleServerRpc);
        _display = registry.ToAll<(int HeckleIndex, Team Sender)>(heckle => DisplayHeckleMessageClientRpc(heckle.HeckleIndex, heckle.Sender));
    }

    private static bool IsHeckle(int index) => index >= 0 && index < StaticData.Heckles.Count;

    /// <summary>A player has a few heckles, and says each once.</summary>
    private void SendHeckleServerRpc(int heckleIndex, ulong sender)
    {
        Team team = sender == NetSession.HostId ? Team.LEFT : Team.RIGHT;
        int numOfSent = _numOfSent.GetValueOrDefault(team);
        if (!IsHeckle(heckleIndex) || numOfSent >= Loadout.NumOfHeckles)
            return;

        _numOfSent[team] = numOfSent + 1;
        _display!.Send((heckleIndex, team));
    }

    private void DisplayHeckleMessageClientRpc(int heckleIndex, Team sender)
    {
        if (IsHeckle(heckleIndex) && DataProvider.SettingsManager.HecklesAllowed)
            (sender == Team.LEFT ? LeftMessage : RightMessage).Show(heckleIndex);
    }
}
