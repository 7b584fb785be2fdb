using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>A shield of any outline that stands before a building or a ship.</summary>
public class SectorShieldController(ShieldSettings settings) : Shield(settings)
{
    private TargetType _targetType = TargetType.Buildings;

    public required PolygonShape PolygonCollider { get; init; }

    public override TargetType TargetType => _targetType;

    public override Vector2 Size => PolygonCollider.Bounds.Size;

    protected override Shape Collider => PolygonCollider;

    /// <summary>Begins a life: up, unharmed and without boosts.</summary>
    /// <param name="targetType">That of its carrier.</param>
    public void Initialise(Faction faction, TargetType targetType)
    {
        _targetType = targetType;
        BeginLife(faction);
    }

    protected override int FindShapesInArea(Span<Shape> found) => FactoryProvider.Rules.SectorShieldsCoverCircle
        ? base.FindShapesInArea(found)
        : GameHost.Current.Physics.OverlapBox(PolygonCollider.Bounds, found, PhysicsLayers.Targets);

    protected override bool Covers(Shape shape) => !FactoryProvider.Rules.SectorShieldsCoverCircle || base.Covers(shape);
}
