using Ironwake.Data;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound.Players;

namespace Ironwake.PvP.Heckles;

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
