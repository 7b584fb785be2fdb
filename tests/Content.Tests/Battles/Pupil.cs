using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes.BattleScene;
using Ironwake.Tutorial;
using Ironwake.UI;

namespace Ironwake.Content.Tests.Battles;

/// <summary>A player who follows the tutorial.</summary>
internal static class Pupil
{
    /// <summary>Presses the panel's button, or else what the arrow points at, or else nothing.</summary>
    public static void DoAsTold(this ScreenDriver player, BattleSceneGod god)
    {
        ExplanationPanel panel = god.TutorialInitialiser.ExplanationPanel;
        if (god.Hud.RightPanel.MainMenuManager.IsShown)
            player.Press(KeyCode.Escape);
        else if (panel.HasButton)
            player.Click(panel.OkButton.Enabled ? "OkButton" : "DoneButton");
        else if (god.TutorialInitialiser.TutorialManager.Highlighted is SceneComponent pointedAt && !IsPanelSliding(god))
            player.Click(pointedAt.SceneObject);
        else if (god.Hud.RightPanel.SpeedComponents.PauseButton.IsSelected)
            player.Click("NormalSpeedButton");
    }

    private static bool IsPanelSliding(BattleSceneGod god) =>
        god.Hud.LeftPanel.BuildMenu.SelectorPanel.State.Value == PanelState.Sliding
        || god.Hud.RightPanel.InformatorPanel.State.Value == PanelState.Sliding;
}
