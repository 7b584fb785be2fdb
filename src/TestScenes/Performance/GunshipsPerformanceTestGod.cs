using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Scenes.Test.Balancing.Groups;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>A crowd of gunships over a stream of ships. Either can be left out, to see what the other costs.</summary>
internal sealed class GunshipsPerformanceTestGod : TestGodBase
{
    /// <summary>What the ships sail against.</summary>
    public required IBuilding Target { get; init; }

    public required List<Vector2> GunshipPatrolPoints { get; init; }

    public BuildableGroupController? Gunships { get; init; }

    public Vector2 SpawnPosition { get; init; }

    public IFactory? NavalFactory { get; init; }

    protected override void Setup(Helper helper)
    {
        AircraftProvider routes = helper.CreateAircraftProvider(gunshipPatrolPoints: GunshipPatrolPoints);
        Gunships?.Initialise(helper, helper.CreateSide(Left.ParentCruiser, Right.ParentCruiser, routes), SpawnPosition);
        if (NavalFactory is not null)
            Begin(NavalFactory, Right).ProduceWhenComplete(Units.AttackBoat);
        Begin(Target, Left);
    }
}
