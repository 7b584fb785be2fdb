namespace Ironwake.Scenes.Test.Balancing.Range;

/// <summary>Destroyers sail against a mortar, and stop before they are within its reach.</summary>
internal sealed class DestroyerOutOfMortarRangeTestGod : TestGodBase
{
    public required IBuilding Mortar { get; init; }

    public required List<IUnit> Destroyers { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Mortar, Right);
        foreach (IUnit destroyer in Destroyers)
            Begin(destroyer, Left);
    }
}
