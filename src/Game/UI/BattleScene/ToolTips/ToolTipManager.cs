using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.ToolTips;

/// <summary>The one window that says beside the pointer what a control does.</summary>
public sealed class ToolTipManager : SceneComponent
{
    /// <summary>From the pointer to the window, in shares of the window's size.</summary>
    private static readonly Vector2 Clearance = new(0.04f, 0.5f);

    public static ToolTipManager? Instance { get; private set; }

    public required Label TextComponent { get; init; }

    /// <summary>The room to the left and right of the text, together.</summary>
    public required float PaddingInUnits { get; init; }

    /// <summary>The window opens towards the middle of the screen.</summary>
    public void SetAndShowToolTip(string message)
    {
        Vector3 mouse = InputIW.Instance.MousePosition;
        Vector2 middle = GameHost.Current.Screen.Size / 2;

        SceneObject.IsActive = true;
        TextComponent.Text = message;

        RectTransform window = SceneObject.RectTransform!;
        window.Width = TextComponent.GetContentSize(float.MaxValue).X + PaddingInUnits;
        window.Pivot = new Vector2(
            mouse.X < middle.X ? -Clearance.X : 1 + Clearance.X, mouse.Y < middle.Y ? -Clearance.Y : 1 + Clearance.Y);
        Transform.Position2D = new Vector2(mouse.X, mouse.Y);
    }

    public void HideToolTip()
    {
        SceneObject.IsActive = false;
        TextComponent.Text = "";
    }

    protected override void OnCreated()
    {
        if (Instance.Exists())
            SceneObject.Destroy();
        else
            Instance = this;
    }

    protected override void OnFirstFrame() => HideToolTip();
}
