namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A booster or a control tower.</summary>
public sealed record BoosterRow : WorkingBuildingRow
{
    /// <summary>1 is no change.</summary>
    public required float BoostMultiplier { get; init; }

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(BoostMultiplier, "boostMultiplier");
    }
}
