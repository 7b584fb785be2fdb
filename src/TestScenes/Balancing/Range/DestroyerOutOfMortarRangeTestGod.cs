namespace Ironwake.Scenes.Test.Balancing.Range;

/// <summary>Destroyers sail against a cruiser with a mortar on its foremost deck, and stop before they are within its reach.</summary>
internal sealed class DestroyerOutOfMortarRangeTestGod : TestGodBase
{
    public required Cruiser Home { get; init; }

    public required Cruiser Enemy { get; init; }

    public required List<IUnit> Destroyers { get; init; }

    public IBuilding Mortar { get; private set; } = null!;

    protected override void Setup(Helper helper)
    {
        BuildableInitialisationArgs left = helper.SetupCruisers(Home, Enemy).Left;
        Mortar = Helper.Construct(Enemy, Buildings.Mortar);
        Mortar.FinishConstruction();
        foreach (IUnit destroyer in Destroyers)
            helper.Begin(destroyer, left);
    }
}
