/*
 * Builds a physical target for turret tests: a kinematic body moves it, a box shape gives
 * projectiles something to meet, and each Damaged event adds to a hit count that the tests read.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Tests.Buildables.Turrets;

/// <summary>Sails or flies on at an even speed and counts its hits.</summary>
internal sealed class MovingTarget : Target
{
    private static readonly Vector2 BodySize = Vector2.One;

    /// <summary>
    /// A million health is far more than the few hundred points at most that these tests deal, so
    /// the target survives and hits keep counting across several lives of a turret.
    /// </summary>
    private MovingTarget(TargetType targetType, Faction faction) : base(maxHealth: 1e6f)
    {
        TargetType = targetType;
        Faction = faction;
        Damaged += (_, _) => Hits++;
    }

    public override TargetType TargetType { get; }

    public override Vector2 Size => BodySize;

    public override Vector2 Velocity => GetComponent<Body>()!.Velocity;

    public int Hits { get; private set; }

    public static MovingTarget Create(
        Vector2 position, Vector2 velocity, Faction faction, TargetType targetType = TargetType.Ships)
    {
        SceneObject ship = GameHost.Current.Scenes.Active.Create("Target");
        ship.Transform.Position2D = position;
        ship.AddComponent(new Body { IsKinematic = true, Velocity = velocity });
        ship.AddComponent(new BoxShape(BodySize));
        return ship.AddComponent(new MovingTarget(targetType, faction));
    }
}
