using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Data.Models;

/// <summary>What the player takes into battle.</summary>
public sealed partial class Loadout : ISavedModel
{
    public const int NumOfHeckles = 3;

    private const int LastStartingHeckle = 278;

    /// <param name="selectedBuildings">What stands in the menus; without it, all of the buildings do.</param>
    /// <param name="selectedUnits">The same for the units.</param>
    public Loadout(
        HullKey hull,
        IEnumerable<BuildingKey> buildings,
        IEnumerable<UnitKey> units,
        IReadOnlyDictionary<BuildingCategory, List<BuildingKey>>? selectedBuildings = null,
        IReadOnlyDictionary<UnitCategory, List<UnitKey>>? selectedUnits = null)
    {
        Hull = hull;
        Buildings = new(buildings, selectedBuildings);
        Units = new(units, selectedUnits);
    }

    public HullKey Hull { get; set; }

    public LoadoutItems<BuildingCategory, BuildingKey> Buildings { get; private set; }

    public LoadoutItems<UnitCategory, UnitKey> Units { get; private set; }

    public CaptainExoKey CurrentCaptain { get; set; } = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);

    /// <summary>The taunts in the player's three places for them, by number.</summary>
    public List<int> CurrentHeckles { get; set; } = DrawHeckles();

    /// <summary>The skin of the cruiser, or -1 for none.</summary>
    public int SelectedBodykit { get; set; } = -1;

    /// <summary>The variants of buildings and units, by number. The first that fits something counts.</summary>
    public List<int> SelectedVariants { get; set; } = [];

    /// <summary>Drops what the menus have no room for and variants that don't exist.</summary>
    public void ValidateSelectedBuildables()
    {
        Buildings.TrimSelection();
        Units.TrimSelection();
        SelectedVariants = [.. SelectedVariants.Where(VariantCatalog.Exists).Distinct()];
    }

    /// <summary>Replaces a captain, skin or taunt that the catalogue lacks, so that screens can look them all up.</summary>
    public void ValidateCosmetics()
    {
        CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(StaticData.GetCaptainIdFromExoKey(CurrentCaptain));
        if (SelectedBodykit < 0 || SelectedBodykit >= StaticData.Bodykits.Count)
            SelectedBodykit = -1;

        CurrentHeckles = [.. CurrentHeckles.Where(heckle => heckle is >= 0 and < StaticData.NUM_OF_HECKLES).Take(NumOfHeckles)];
        for (int heckle = CurrentHeckles.Count; CurrentHeckles.Count < NumOfHeckles; heckle++)
        {
            if (!CurrentHeckles.Contains(heckle))
                CurrentHeckles.Add(heckle);
        }
    }

    public void OnLoaded()
    {
        Hull ??= StaticPrefabKeys.Hulls.Trident;
        Buildings ??= new LoadoutItems<BuildingCategory, BuildingKey>([]);
        Units ??= new LoadoutItems<UnitCategory, UnitKey>([]);
        CurrentCaptain ??= StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);
        CurrentHeckles ??= DrawHeckles();
        SelectedVariants ??= [];
    }

    public static List<int> DrawHeckles()
    {
        List<int> heckles = [];
        while (heckles.Count < NumOfHeckles)
        {
            int heckle = RandomGenerator.Range(0, LastStartingHeckle);
            if (!heckles.Contains(heckle))
                heckles.Add(heckle);
        }
        return heckles;
    }
}
