using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building whose work is its weapons.</summary>
public sealed record TurretRow : BuildingRow
{
    protected override void Check()
    {
        base.Check();
        RowFaults.RequireAny(Weapons, "weapons");
    }
}
