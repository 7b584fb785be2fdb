using Ironwake.Buildables.Units.Ships;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>Every ship is sunk a moment after its completion.</summary>
internal sealed class ShipDeathsTestGod : TestGodBase
{
    private const float LifeInS = 0.1f;

    protected override void Setup(Helper helper)
    {
        foreach (ShipController ship in All<ShipController>())
            Begin(ship).CompletedBuildable += (_, _) => helper.Deferrer!.Defer(ship.Destroy, LifeInS);
    }
}
