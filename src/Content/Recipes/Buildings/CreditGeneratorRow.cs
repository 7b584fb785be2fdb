namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building that earns credits.</summary>
public sealed record CreditGeneratorRow : WorkingBuildingRow
{
    /// <summary>Paid every ten seconds.</summary>
    public required int CreditsPerTick { get; init; }
}
