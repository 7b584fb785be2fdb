using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Draws the elements below its object. On the screen it is as large as the window, measured in the units of the
/// design (<see cref="GameScreen.DesignSize"/> always fits in), and its world coordinates are pixels.
/// A canvas below another one keeps its own rectangle and only has an order of its own.
/// </summary>
public sealed partial class Canvas : Element, IScreenDrawer
{
    /// <summary>Greater ones are drawn over smaller ones; of equals, the one that ran last.</summary>
    public int SortingOrder { get; set; }

    int IScreenDrawer.ScreenOrder => SortingOrder;

    void IScreenDrawer.DrawOnScreen(DrawList list)
    {
        LayoutGroup.RefreshNow(SceneObject);
        Draw(list);
    }

    protected internal override void OnCreated()
    {
        FitToScreen();
        GameHost.Current.Screen.Resized += FitToScreen;
    }

    protected internal override void OnDestroyed() => GameHost.Current.Screen.Resized -= FitToScreen;

    internal override void JoinSystem(GameHost host)
    {
        host.Interface.Add(this);
        host.Drawing.Add(this);
    }

    internal override void LeaveSystem(GameHost host)
    {
        host.Interface.Remove(this);
        host.Drawing.Remove(this);
    }

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Canvas = this;
        FitToScreen();
    }

    private void FitToScreen()
    {
        if (SceneObject.Parent?.RectTransform is not null)
            return;

        Vector2 screen = GameHost.IsRunning ? GameHost.Current.Screen.Size : GameScreen.DesignSize;
        Vector2 scales = screen / GameScreen.DesignSize;
        float scale = Math.Min(scales.X, scales.Y);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        RectTransform.Size = screen / scale;
        Transform.LocalPosition = new Vector3(screen * RectTransform.Pivot, 0);
    }
}
