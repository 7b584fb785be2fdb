namespace Ironwake.Scenes.Test.Basics;

/// <summary>Two real cruisers, each of which builds a turret on a slot of its own.</summary>
internal sealed class TwoCruisersTestGod : TestGodBase
{
    public required Cruiser LeftCruiser { get; init; }

    public required Cruiser RightCruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        helper.SetupCruisers(LeftCruiser, RightCruiser);
        Helper.Construct(LeftCruiser, Buildings.ShipTurret);
        Helper.Construct(RightCruiser, Buildings.ShipTurret);
    }
}
