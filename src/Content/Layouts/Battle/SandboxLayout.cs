/*
 * Builds the ordinary battle first, then adds a host component and, on a canvas of its own, a
 * column with a title, two dropdowns, a row of two buttons and a status text. The controls are
 * only made and placed here. What they do is left to DesignerSandboxPanel, which receives them as
 * properties. The panel starts hidden, and nothing in this class shows it.
 */
using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>The designer's sandbox: a battle with a panel in the build menu's place, where it hides no slot.</summary>
internal static class SandboxLayout
{
    /// <summary>Over the battle's display and below its menu.</summary>
    private const int SortingOrder = 1;

    private const float Width = 480;
    /// <summary>
    /// The same Theme.Gap goes to AsColumn below, so change both together or the rows no longer fit
    /// the panel.
    /// </summary>
    private const float InnerWidth = Width - 2 * Theme.Gap;
    private const float ButtonWidth = (InnerWidth - Theme.SmallGap) / 2;

    /// <summary>Three lines, whatever it says, so that no button moves from under the pointer.</summary>
    private const float StatusHeight = 84;

    private static readonly Vector2 Corner = new(Theme.CardGap);

    public static void Build(Scene scene)
    {
        BattleLayout.Build(scene);
        scene.Create(nameof(DesignerSandboxHost)).AddComponent<DesignerSandboxHost>();

        Image panel = scene.AddCanvas("Sandbox", SortingOrder).AddPanel("Panel")
            .Pin(Anchor.BottomLeft, Corner, new Vector2(Width, 0)).AsColumn(Theme.SmallGap, Theme.Gap).Fitted().Hidden();
        panel.AddText("Title", TextKey.Battle("Sandbox/Title"), Theme.Heading);
        Dropdown friendly = AddChoice(panel, "Friendly");
        Dropdown enemy = AddChoice(panel, "Enemy");
        RectTransform buttons = panel.AddRow("Buttons", Theme.SmallGap);
        // Initialisers run from top to bottom, so the status text is added last and comes after
        // the row of buttons in the column.
        panel.SceneObject.AddComponent(new DesignerSandboxPanel
        {
            Friendly = friendly,
            Enemy = enemy,
            SpawnButton = AddButton(buttons, "Spawn", isPrimary: true),
            ClearButton = AddButton(buttons, "Clear", isPrimary: false),
            Status = panel.AddText("Status", Theme.Body.Minor().FromTop().Shrinking()).Sized(InnerWidth, StatusHeight),
        });
    }

    /// <summary>
    /// The side is both the object's name and the end of its text key: "Enemy" gives "EnemyCaption"
    /// and "Sandbox/Enemy".
    /// </summary>
    private static Dropdown AddChoice(Image panel, string side)
    {
        panel.AddText($"{side}Caption", TextKey.Battle($"Sandbox/{side}"), Theme.Caption.Minor());
        return panel.AddDropdownInput(side).Sized(InnerWidth, Inputs.Height);
    }

    private static CanvasGroupButton AddButton(RectTransform row, string word, bool isPrimary) => row
        .AddPanelButton(new CanvasGroupButton(), $"{word}Button", TextKey.Battle($"Sandbox/{word}"), isPrimary: isPrimary)
        .Sized(ButtonWidth, Inputs.Height);
}
