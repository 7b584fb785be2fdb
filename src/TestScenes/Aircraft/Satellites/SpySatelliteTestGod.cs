using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>A spy satellite on the route of a battle.</summary>
internal sealed class SpySatelliteTestGod : TestGodBase
{
    public SpySatelliteController Satellite => field ??= Find<SpySatelliteController>();

    protected override void Setup(Helper helper) => Begin(Satellite, helper.Between(new Vector2(-35, 0), new Vector2(35, 0)));
}
