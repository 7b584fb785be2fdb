using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>Doubles and halves the speed of time.</summary>
internal static class SpeedControlLayout
{
    public static GameSpeedController AddDeveloperSpeedControl(this SceneComponent parent)
    {
        Image row = parent.AddPanel("GameSpeed").AsRow(Gap, Theme.SmallGap).Fitted();
        return row.SceneObject.AddComponent(new GameSpeedController
        {
            DecreaseSpeedButton = row.AddIconButton(new ButtonController(), "DecreaseSpeedButton", "Minus", ButtonLooks.OnPanel, KeySize),
            GameSpeedText = row.AddText("GameSpeedText", Theme.Value),
            IncreaseSpeedButton = row.AddIconButton(new ButtonController(), "IncreaseSpeedButton", "Plus", ButtonLooks.OnPanel, KeySize),
        });
    }
}
