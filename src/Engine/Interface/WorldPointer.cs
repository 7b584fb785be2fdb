using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Interface;

/// <summary>Finds the world object under the pointer: the topmost one with a shape there.</summary>
internal sealed class WorldPointer
{
    // Every shape at a point counts, also the wide ones by which weapons find their targets.
    private readonly Shape[] _found = new Shape[512];

    /// <summary>
    /// The shape's object. Shapes for whose events nobody listens, such as those of shells, don't shield what lies
    /// behind them.
    /// </summary>
    public SceneObject? FindHit(Vector2 screen, LayerMask layers)
    {
        if (GameHost.Current.Drawing.MainCamera is not { } camera || !GameHost.Current.Screen.SafeArea.Contains(screen))
            return null;

        Vector2 world = camera.ScreenToWorld(screen);
        int count = GameHost.Current.Physics.OverlapPoint(world, _found, layers);
        SceneObject? topmost = null;
        for (int i = 0; i < count; i++)
        {
            SceneObject found = _found[i].SceneObject;
            if ((topmost is null || !IsBehind(found, topmost))
                && found.GetComponent<IPointerArea>()?.IsHit(world) != false
                && PointerDelivery.FindListener<IPointerListener>(found) is not null)
            {
                topmost = found;
            }
        }

        Array.Clear(_found, 0, count);
        return topmost;
    }

    /// <summary>Compares as drawing does, where of equals the later one lies on top.</summary>
    private static bool IsBehind(SceneObject one, SceneObject other)
    {
        (int, int, float) place = PlaceOf(one);
        return place.CompareTo(PlaceOf(other)) < 0;
    }

    private static (int Layer, int Order, float Nearness) PlaceOf(SceneObject sceneObject)
    {
        Renderer? renderer = sceneObject.GetComponent<Renderer>();
        return (renderer?.SortingLayer ?? 0, renderer?.SortingOrder ?? 0, -sceneObject.Transform.Position.Z);
    }
}

/// <summary>Narrows down where a world object is hit, for one whose look is no plain shape.</summary>
public interface IPointerArea
{
    /// <param name="place">In the world, and within one of the object's shapes.</param>
    bool IsHit(Vector2 place);
}
