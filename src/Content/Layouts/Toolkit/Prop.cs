using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Carries ships or pictures of a <see cref="Place"/>, so that they can sail, list, sink or fall.</summary>
internal sealed class Prop
{
    private readonly SceneObject _pivot;
    private readonly float _unitsPerMetre;

    public Prop(SceneObject world, float unitsPerMetre)
    {
        _unitsPerMetre = unitsPerMetre;
        _pivot = world.AddChild("Prop", new Vector2(0, Backdrop.SeaLevel));
        Load = _pivot.AddChild("Load", new Vector2(0, -Backdrop.SeaLevel));
    }

    /// <summary>Stands in for the place's world.</summary>
    public SceneObject Load { get; }

    /// <param name="altitude">Above the horizon; below it the sea hides things.</param>
    /// <param name="tilt">In degrees, against the clock.</param>
    public Prop Move(float x, float altitude = 0, float tilt = 0)
    {
        _pivot.Transform.LocalPosition = new Vector3(x / _unitsPerMetre, Backdrop.SeaLevel + altitude / _unitsPerMetre, 0);
        _pivot.Transform.LocalRotation = new Rotation(tilt, false);
        return this;
    }
}
