namespace Ironwake.Scenes.Test.Effects;

/// <summary>A building's whole life on a real cruiser: it is welded together, it smokes, and it goes up.</summary>
internal sealed class RiseAndFallTestGod : TestGodBase
{
    private const float SecondsBetweenHits = 2;
    private const float ShareOfHit = 0.4f;

    public required Cruiser LeftCruiser { get; init; }

    public required Cruiser RightCruiser { get; init; }

    public IBuilding Building { get; private set; } = null!;

    protected override void Setup(Helper helper)
    {
        helper.SetupCruisers(LeftCruiser, RightCruiser);
        Building = Helper.Construct(LeftCruiser, Buildings.ShipTurret);
        Building.CompletedBuildable += (_, _) =>
            Every(SecondsBetweenHits, () => Building.TakeDamage(ShareOfHit * Building.MaxHealth, RightCruiser));
    }
}
