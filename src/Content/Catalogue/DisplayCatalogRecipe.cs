using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Variants;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Captains;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Catalogue;

/// <summary>Works out what menus show from the rows and templates that battles use, so that no number stands twice.</summary>
public static class DisplayCatalogRecipe
{
    private const string InterfaceFolder = "UI/";

    public static void Register(AssetCatalogue assets) => assets.Register(DisplayCatalogProvider.Address, Build);

    private static DisplayCatalog Build() => new()
    {
        Buildings = [.. StaticPrefabKeys.Buildings.AllKeys.Select(
            key => Describe(key, PrefabFactory.GetBuildingWrapperPrefab(key).Buildable, (int)key.BuildingCategory))],
        Units = [.. StaticPrefabKeys.Units.AllKeys.Select(
            key => Describe(key, PrefabFactory.GetUnitWrapperPrefab(key).Buildable, (int)key.UnitCategory))],
        Hulls = [.. StaticPrefabKeys.Hulls.AllKeys.Select(Describe)],
        Bodykits = [.. StaticData.Bodykits.Select(Describe)],
        Captains = [.. StaticData.Captains.Select(Describe)],
        Variants = [.. StaticData.Variants.Where(variant => !variant.IsSpare).GroupBy(variant => variant.Parent!.Value).SelectMany(Describe)],
        UISprites = [.. FindInterfacePictures()],
    };

    private static BuildableDisplayEntry Describe(IPrefabKey key, IBuildable buildable, int category) => new(key.PrefabPath, key.PrefabName)
    {
        Sprite = buildable.Sprite,
        NameKey = buildable.KeyName,
        DescriptionKey = buildable.KeyName,
        Category = category,
        DronesRequired = buildable.NumOfDronesRequired,
        BuildTimeInS = buildable.BuildTimeInS,
        MaxHealth = buildable.MaxHealth,
        DamageCapabilities = [.. buildable.DamageCapabilities.Select(
            damage => new DamageDisplayEntry(damage.DamagePerS, damage.AttackCapabilities))],
    };

    private static HullDisplayEntry Describe(HullKey key)
    {
        HullRow row = HullContent.Read(key.PrefabName);
        return new HullDisplayEntry(key.PrefabPath)
        {
            Sprite = new HullLook(row).Silhouette,
            NameKey = row.StringKeyBase,
            MaxHealth = row.MaxHealth,
            PlatformSlots = Count(SlotType.Platform),
            DeckSlots = Count(SlotType.Deck),
            UtilitySlots = Count(SlotType.Utility),
            MastSlots = Count(SlotType.Mast),
        };

        int Count(SlotType type) => row.Slots.Count(slot => slot.Type == type);
    }

    private static BodykitDisplayEntry Describe(BodykitData bodykit)
    {
        Bodykit look = PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykit.Index));
        return new BodykitDisplayEntry(bodykit.Index, look.BodykitImage, look.Paintwork, bodykit.CruiserType);
    }

    private static CaptainDisplayEntry Describe(CaptainData captain) =>
        new(captain.Index, Pictures.Find(CaptainRecipe.PortraitOf(captain)), captain.NameStringKeyBase);

    private static IEnumerable<VariantDisplayEntry> Describe(IGrouping<ParentBuildable, VariantData> variants)
    {
        ParentBuildable parent = variants.Key;
        IPrefabKey key = VariantCatalog.TryGetParentBuildingKey(parent, out BuildingKey? building)
            ? building
            : StaticPrefabKeys.Units.AllKeys.First(unit => unit.PrefabName == parent.ToString());
        BuildableRow row = parent.IsUnit() ? BuildableContent.Units.Read(key.PrefabName) : BuildableContent.Buildings.Read(key.PrefabName);
        IBuildable template = parent.IsUnit() ? PrefabFactory.GetUnitWrapperPrefab(key).Buildable : PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;
        List<BarrelController> barrels = template.StageObject.GetComponentsInChildren<BarrelController>(includeInactive: true);
        return variants.Select(variant => new VariantDisplayEntry(variant.Index, parent)
        {
            Sprite = Pictures.Find($"Variants/{StaticData.GetVariantTemplate(variant.VariantNameStringKeyBase).IconName}"),
            ParentPrefabPath = key.PrefabPath,
            Stats = VariantStats.Derive(FindKind(variant.VariantNameStringKeyBase, key), parent, row, barrels),
        });
    }

    /// <summary>Ultra buildings have milder forms of two kinds.</summary>
    private static VariantTypeTemplate FindKind(string type, IPrefabKey parent)
    {
        bool isUltra = parent is BuildingKey { BuildingCategory: BuildingCategory.Ultra };
        string kind = type switch
        {
            VariantTypes.Hardened when isUltra => VariantTypes.UltraHardened,
            VariantTypes.Refined when isUltra => VariantTypes.UltraRefined,
            _ => type,
        };
        return StaticData.VariantsInBattle.GetValueOrDefault((kind, parent.PrefabName))
            ?? StaticData.GetVariantTemplate(kind, parent.PrefabName);
    }

    private static IEnumerable<UISprite> FindInterfacePictures()
    {
        AssetCatalogue assets = GameHost.Current.Assets;
        foreach (string address in assets.Addresses)
        {
            if (address.StartsWith(SpriteContent.AddressRoot + InterfaceFolder, StringComparison.Ordinal)
                && assets.TryLoad(address, out Sprite? picture))
            {
                yield return new UISprite($"Sprites/{address[SpriteContent.AddressRoot.Length..]}", picture);
            }
        }
    }
}
