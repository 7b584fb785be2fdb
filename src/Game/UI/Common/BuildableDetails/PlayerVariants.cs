using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Models;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>The variant in which the player would build a template, or -1. In the Gauntlet the loadout has no say.</summary>
public static class PlayerVariants
{
    private static Loadout? Loadout => ApplicationModel.Mode == GameMode.Gauntlet ? null : DataProvider.GameModel.PlayerLoadout;

    public static int IndexOf(IBuilding building) => Loadout?.GetSelectedBuildingVariantIndex(building) ?? building.VariantIndex;

    public static int IndexOf(IUnit unit) => Loadout?.GetSelectedUnitVariantIndex(unit) ?? unit.VariantIndex;
}
