using System.Numerics;
using Ironwake.Cruisers.Fog;

namespace Ironwake.Buildables.Buildings.Tactical;

/// <summary>While it stands, no fog hides the enemy.</summary>
public sealed class SpySatelliteLauncherController(BuildingSettings settings) : SatelliteLauncherController(settings), IFogPiercer
{
    public override TargetValue TargetValue => TargetValue.Medium;

    protected override Vector2 SpawnPositionAdjustment => new(0, 0.17f);
}
