using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>
/// The measures of the battle's display. It keeps to the top edge and to the water, so that it hides no slot of the
/// cruiser in view.
/// </summary>
internal static class HudTheme
{
    public const float Margin = 24;
    public const float Gap = 12;
    public const float Padding = 20;

    /// <summary>The squares for speed, camera and menu.</summary>
    public const float KeySize = 56;

    /// <summary>The height of the informator's orders.</summary>
    public const float OrderHeight = 44;

    public const float CategorySize = 104;

    public static readonly Vector2 BuildTileSize = new(156, 186);

    public static TextKey Text(string key) => TextKey.Battle($"Hud/{key}");

    public static T WithToolTip<T>(this T element, string key) where T : SceneComponent
    {
        element.SceneObject.AddComponent(new ToolTipTrigger($"Hud/ToolTips/{key}"));
        return element;
    }

    /// <summary>A black square with a picture, and a tooltip under its id.</summary>
    public static T AddKeyButton<T>(this SceneComponent parent, T button, string id, string icon) where T : ClickableTogglable =>
        parent.AddIconButton(button, id, icon, size: KeySize).WithToolTip(id);

    /// <summary>Lays a sliding panel out below the screen's edge, and says how far it rises.</summary>
    /// <param name="shownAt">From the corner, when it is shown.</param>
    public static SlidingPanelSettings SlideFromBelow(this RectTransform panel, Vector2 corner, Vector2 shownAt, Vector2 size)
    {
        const float HideTimeInS = 0.1f;

        float hiddenY = -size.Y - Margin;
        panel.Pin(corner, shownAt with { Y = hiddenY }, size);
        return new SlidingPanelSettings { ShownPositionYDelta = shownAt.Y - hiddenY, HideSmoothTimeInS = HideTimeInS };
    }
}
