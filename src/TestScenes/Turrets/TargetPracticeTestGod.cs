using System.Diagnostics.CodeAnalysis;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>Every turret of the scene against every target drone, all of which fly one route.</summary>
internal abstract class TargetPracticeTestGod : TestGodBase
{
    public required IReadOnlyList<Vector2> TargetPatrolPoints { get; init; }

    /// <summary>What the drones claim to be.</summary>
    public TargetType TargetType { get; init; } = TargetType.Aircraft;

    protected override void Setup(Helper helper)
    {
        foreach (TestAircraftController target in All<TestAircraftController>())
        {
            target.PatrolPoints = TargetPatrolPoints;
            target.SetTargetType(TargetType);
            Begin(target);
        }

        foreach (TurretController turret in All<TurretController>())
            Begin(turret, Faction.Reds);
    }
}

/// <summary>A turret follows aircraft that fly to and fro above it.</summary>
internal sealed class AntiAirVsPatrollingAircraftTestGod : TargetPracticeTestGod;

/// <summary>The target moves through a turret's arc and beyond it.</summary>
internal sealed class AngleLimiterTestGod : TargetPracticeTestGod;

/// <summary>The target poses as a ship.</summary>
internal abstract class MortarTestGod : TargetPracticeTestGod
{
    protected MortarTestGod() => TargetType = TargetType.Ships;
}

/// <summary>Mortars have to lead their target.</summary>
internal sealed class MortarMovingTargetTestGod : MortarTestGod;

/// <summary>The target hovers at the origin.</summary>
internal sealed class MortarStationaryTargetTestsGod : MortarTestGod
{
    [SetsRequiredMembers]
    public MortarStationaryTargetTestsGod() => TargetPatrolPoints = [Vector2.Zero, new Vector2(0, -0.01f)];
}
