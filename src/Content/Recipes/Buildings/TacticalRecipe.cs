using Ironwake.Buildables.Buildings;
using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds the boosters, and what hides a cruiser or commands its aircraft.</summary>
internal static class TacticalRecipe
{
    public static RowFamilies<BuildingRow> AddTacticals(this RowFamilies<BuildingRow> families) => families
        .AddBooster("localBooster", row => new LocalBoosterController(row.Settings) { BoostMultiplier = row.BoostMultiplier })
        .AddBooster("globalBooster", row => new GlobalBoosterController(row.Settings) { BoostMultiplier = row.BoostMultiplier })
        .AddBooster("controlTower", row => new ControlTowerController(row.Settings) { BoostMultiplier = row.BoostMultiplier })
        .AddWorking<WorkingBuildingRow>("stealthGenerator", row => new StealthGenerator(row.Settings))
        .AddWorking<WorkingBuildingRow>("kamikazeSignal", row => new KamikazeSignal(row.Settings));

    /// <summary>A booster shows and hides its emitters itself.</summary>
    private static RowFamilies<BuildingRow> AddBooster(
        this RowFamilies<BuildingRow> families, string kind, Func<BoosterRow, Booster> create) => families.Add<BoosterRow>(kind, (name, row) =>
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, create(row));
        tree.Body.AddEmitters(Booster.GlowChildName, row);
        return tree.Wrapper;
    });
}
