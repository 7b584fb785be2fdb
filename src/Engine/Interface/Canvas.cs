using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Draws the elements below its object over the world's picture. It fills the screen, where world coordinates are pixels,
/// measures in the units of the design, and always holds all of <see cref="GameScreen.DesignSize"/>. A canvas below
/// another one keeps its own rectangle and only has an order of its own.
/// </summary>
public sealed class Canvas : Element
{
    /// <summary>Greater ones are drawn over smaller ones; of equals, the one that ran last.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Where an area of a canvas lies on the screen.</summary>
    public static Rect ToPixels(Rect area, in Matrix3x2 toScreen)
    {
        Vector2 from = Vector2.Transform(area.Min, toScreen);
        Vector2 to = Vector2.Transform(area.Max, toScreen);
        return Rect.FromCorners(Vector2.Min(from, to), Vector2.Max(from, to));
    }

    protected internal override void OnCreated()
    {
        Fit();
        GameHost.Current.Screen.Resized += Fit;
    }

    protected internal override void OnGone() => GameHost.Current.Screen.Resized -= Fit;

    internal override void JoinSystem(GameHost host) => host.Interface.Add(this);

    internal override void LeaveSystem(GameHost host) => host.Interface.Remove(this);

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Canvas = this;
        Fit();
    }

    /// <summary>The topmost object at a screen position that takes hits.</summary>
    internal SceneObject? FindHit(Vector2 screen)
    {
        for (SceneObject? above = SceneObject.Parent; above is not null; above = above.Parent)
        {
            if (above.RectTransform?.Group is { IsRunning: true, CatchesPointer: false })
                return null;
        }

        return FindHit(SceneObject, screen);
    }

    internal void Draw(DrawList list)
    {
        LayoutGroup.RefreshNow(SceneObject);
        Draw(SceneObject, list, CanvasGroup.OpacityAt(SceneObject.Parent));
    }

    private static void Draw(SceneObject at, DrawList list, float opacity)
    {
        if (at.RectTransform?.Transition is not { IsEnabled: true, IsGone: false } transition)
        {
            DrawInPlace(at, list, opacity);
            return;
        }

        (float presence, Vector2 shift) = transition.Show();
        Matrix3x2 toScreen = list.ToScreen;
        if (shift != Vector2.Zero)
            list.BeginPass(Matrix3x2.CreateTranslation(shift) * toScreen, list.View);
        DrawInPlace(at, list, opacity * presence);
        if (shift != Vector2.Zero)
            list.BeginPass(toScreen, list.View);
    }

    // It asks for the own switches only, as what is leaving is drawn although nothing in it runs.
    private static void DrawInPlace(SceneObject at, DrawList list, float opacity)
    {
        RectTransform? rect = at.RectTransform;
        if (rect?.Group is { IsEnabled: true, IsGone: false } group)
            opacity *= group.Opacity;
        if (opacity <= 0 || at.Transform.Scale is { X: 0 } or { Y: 0 })
            return;

        if (rect?.Control is { IsGone: false } control)
            control.ShowState();
        if (rect?.Graphic is { IsEnabled: true, IsGone: false, Colour.A: > 0 } graphic)
            graphic.Draw(list, graphic.Colour.WithAlpha(graphic.Colour.A * opacity));

        bool isClipped = rect?.Clip is { IsEnabled: true, IsGone: false };
        if (isClipped)
            list.PushClip(ToPixels(rect!.WorldBounds, list.ToScreen));
        DrawChildren(at.ChildList, list, opacity, rect?.Layout is null ? null : at.Parent?.RectTransform);
        if (isClipped)
            list.PopClip();
    }

    /// <summary>What is leaving fades over what has taken its place.</summary>
    /// <param name="view">If it clips, the entries of a list that are scrolled out of it are left out, and the next ones prepared.</param>
    private static void DrawChildren(List<SceneObject> children, DrawList list, float opacity, RectTransform? view)
    {
        Rect? window = view?.Clip is { IsEnabled: true, IsGone: false } ? view.WorldBounds : null;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is not { IsActive: true, IsGone: false } child || (child.RectTransform?.Canvas).Exists())
                continue;

            if (window is not { } seen || child.RectTransform is not { WorldBounds: var bounds } || bounds.Overlaps(seen))
                Draw(child, list, opacity);
            else if (bounds.Overlaps(Rect.FromCentre(seen.Centre, seen.Size * 2)))
                PaintAhead(child, list);
        }

        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].RectTransform?.Transition is { IsLeaving: true })
                Draw(children[i], list, opacity);
        }
    }

    private static void PaintAhead(SceneObject at, DrawList list)
    {
        if (at.RectTransform?.Graphic is Image { IsEnabled: true, IsGone: false } image)
            image.PaintAhead(list);

        List<SceneObject> children = at.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].IsActive)
                PaintAhead(children[i], list);
        }
    }

    private static SceneObject? FindHit(SceneObject at, Vector2 world)
    {
        RectTransform? rect = at.RectTransform;
        if (HidesFromPointer(rect, world))
            return null;

        List<SceneObject> children = at.ChildList;
        for (int i = children.Count - 1; i >= 0; i--)
        {
            if (IsPartOfWalk(children[i]) && FindHit(children[i], world) is { } hit)
                return hit;
        }

        return rect?.Graphic is { IsRunning: true, TakesHits: true } && rect.Contains(world) ? at : null;
    }

    private static bool HidesFromPointer(RectTransform? rect, Vector2 world) =>
        rect is not null
        && (rect.Group is { IsRunning: true, CatchesPointer: false }
            || rect.Clip is { IsRunning: true } && !rect.Contains(world));

    /// <summary>A canvas below this one is left out: it is in the list itself.</summary>
    private static bool IsPartOfWalk(SceneObject child) =>
        child.IsActiveInHierarchy && !(child.RectTransform?.Canvas).Exists();

    /// <summary>Stretches the canvas over the screen.</summary>
    private void Fit()
    {
        if (SceneObject.Parent?.RectTransform is not null)
            return;

        Vector2 screen = GameHost.IsRunning ? GameHost.Current.Screen.Size : GameScreen.DesignSize;
        Vector2 scales = screen / GameScreen.DesignSize;
        float scale = Math.Min(scales.X, scales.Y);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        RectTransform.Size = screen / scale;
        Transform.Position2D = screen * RectTransform.Pivot;
    }
}
