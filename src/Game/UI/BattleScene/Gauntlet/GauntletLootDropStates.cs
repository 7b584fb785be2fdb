namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The states of the loot drop's animator. A collection leads on to its waiting, a selection to the unboxing.</summary>
public static class GauntletLootDropStates
{
    public const string Unboxing = "LootBoxUnboxing";

    /// <summary>From the beginning of a collection.</summary>
    public const float DroneClearsWaterSeconds = 1.2f;

    /// <inheritdoc cref="DroneClearsWaterSeconds"/>
    public const float CollectionSelectableSeconds = 1.5f;

    public static string Collection(int crateCount) => $"{SetOf(crateCount)}Collection";

    public static string WaitingForSelection(int crateCount) => $"{SetOf(crateCount)}WaitingForSelection";

    public static string SelectedState(int crateIndex, int crateCount) => $"{SetOf(crateCount)}{crateIndex + 1}Selected";

    private static string SetOf(int crateCount) => crateCount < 3 ? "LootBoxTwin" : "LootBoxTriple";
}
