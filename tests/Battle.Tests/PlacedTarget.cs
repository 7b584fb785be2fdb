using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using NSubstitute;

namespace Ironwake.Tests;

/// <summary>Targets of which only the place, size and velocity matter.</summary>
internal static class PlacedTarget
{
    public static ITarget At(Vector2 position, Vector2 velocity = default, float width = 1)
    {
        ITarget target = Substitute.For<ITarget>();
        return target.Place(position, velocity, width);
    }

    /// <summary>A target that is a component of the object, with what belongs to it below.</summary>
    public static ITarget On(SceneObject sceneObject, Vector2 position = default, float width = 1)
    {
        sceneObject.Transform.Position2D = position;
        ITarget target = (ITarget)Substitute.For([typeof(SceneComponent), typeof(ITarget)], []);
        sceneObject.AddComponent((SceneComponent)target);
        target.StageObject.Returns(sceneObject);
        return target.Place(position, Vector2.Zero, width);
    }

    private static ITarget Place(this ITarget target, Vector2 position, Vector2 velocity, float width)
    {
        target.Position.Returns(position);
        target.Velocity.Returns(velocity);
        target.Size.Returns(new Vector2(width, 1));
        target.TargetType.Returns(TargetType.Ships);
        return target;
    }
}
