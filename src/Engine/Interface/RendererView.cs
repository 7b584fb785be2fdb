using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Shows things of the world, such as an animated figure, as a part of a screen: it draws the renderers below its object
/// in their own order, and no camera does.
/// </summary>
public class RendererView : Graphic
{
    private readonly List<Renderer> _renderers = [];

    protected internal override void Draw(DrawList list, Colour tint) => Draw(list, tint.A, SceneObject);

    internal static bool IsAbove(SceneObject sceneObject)
    {
        for (SceneObject? at = sceneObject.Parent; at is not null; at = at.Parent)
        {
            if (at.RectTransform?.Graphic is RendererView)
                return true;
        }

        return false;
    }

    /// <param name="roots">They needn't be in a scene.</param>
    protected void Draw(DrawList list, float opacity, params ReadOnlySpan<SceneObject?> roots)
    {
        int firstVertex = list.Vertices.Length;
        MaskUse mask = list.Mask;
        foreach (SceneObject? root in roots)
        {
            if (root is not null)
                Collect(root);
        }

        foreach (Renderer renderer in _renderers)
        {
            if (renderer.IsSeenIn(list.View))
                renderer.Draw(list);
            list.Mask = mask;
        }

        _renderers.Clear();
        if (opacity < 1)
            list.Fade(firstVertex, opacity);
    }

    private static bool IsBehind(Renderer one, Renderer other) =>
        (one.SortingLayer, one.SortingOrder).CompareTo((other.SortingLayer, other.SortingOrder)) < 0;

    private void Collect(SceneObject at)
    {
        List<SceneComponent> components = at.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Renderer { IsEnabled: true, IsGone: false } renderer)
                Insert(renderer);
        }

        List<SceneObject> children = at.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is { IsActive: true, IsGone: false })
                Collect(children[i]);
        }
    }

    private void Insert(Renderer renderer)
    {
        int place = _renderers.Count;
        while (place > 0 && IsBehind(renderer, _renderers[place - 1]))
            place--;
        _renderers.Insert(place, renderer);
    }
}
