using System.Diagnostics.CodeAnalysis;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Utils.Fetchers;

/// <summary>
/// Finds object templates and makes objects from them. A template that isn't loaded yet is loaded when it is asked
/// for: inside the call, or on later turns by the asynchronous operations.
/// </summary>
public static partial class PrefabFactory
{
    /// <summary>What is selected in the running battle. The battle sets it before anything is built.</summary>
    public static IBattleSelection UIManager
    {
        get => field ?? throw new InvalidOperationException("No battle has set PrefabFactory.UIManager.");
        set;
    }

    public static IBuildableWrapper<IBuilding> GetBuildingWrapperPrefab(IPrefabKey key) =>
        PrefabCache.Buildings.LoadPrefab(key);

    public static Task<IBuildableWrapper<IBuilding>> GetBuildingWrapperPrefabAsync(IPrefabKey key) =>
        PrefabCache.Buildings.LoadPrefabAsync(key);

    public static IBuildableWrapper<IUnit> GetUnitWrapperPrefab(IPrefabKey key) => PrefabCache.Units.LoadPrefab(key);

    public static Task<IBuildableWrapper<IUnit>> GetUnitWrapperPrefabAsync(IPrefabKey key) =>
        PrefabCache.Units.LoadPrefabAsync(key);

    public static Cruiser GetCruiserPrefab(IPrefabKey key) => PrefabCache.Cruisers.LoadPrefab(key);

    /// <summary>The hull's template if it has been loaded already.</summary>
    public static bool TryGetCruiserPrefab(IPrefabKey key, [NotNullWhen(true)] out Cruiser? cruiser) =>
        PrefabCache.TryGetCruiser(key, out cruiser);

    public static Task<Cruiser> GetCruiserPrefabAsync(IPrefabKey key) => PrefabCache.Cruisers.LoadPrefabAsync(key);

    public static CaptainExo GetCaptainExo(IPrefabKey key) => PrefabCache.Captains.LoadPrefab(key);

    public static Task<CaptainExo> GetCaptainExoAsync(IPrefabKey key) => PrefabCache.Captains.LoadPrefabAsync(key);

    public static Bodykit GetBodykit(IPrefabKey key) => PrefabCache.Bodykits.LoadPrefab(key);

    public static Task<Bodykit> GetBodykitAsync(IPrefabKey key) => PrefabCache.Bodykits.LoadPrefabAsync(key);

    /// <summary>
    /// The template of a variant that has one of its own. Most have none: the catalogue holds their statistics.
    /// </summary>
    public static VariantPrefab? GetVariant(IPrefabKey key) =>
        HasOwnTemplate(key) ? PrefabCache.Variants.LoadPrefab(key) : null;

    public static async Task<VariantPrefab?> GetVariantAsync(IPrefabKey key) =>
        HasOwnTemplate(key) ? await PrefabCache.Variants.LoadPrefabAsync(key) : null;

    /// <summary>A new building, which is hidden until it is activated.</summary>
    public static IBuilding CreateBuilding(IBuildableWrapper<IBuilding> prefab) => CreateBuildable(prefab);

    /// <summary>A new unit, which is hidden until it is activated.</summary>
    public static IUnit CreateUnit(IBuildableWrapper<IUnit> prefab) => CreateBuildable(prefab);

    public static Cruiser CreateCruiser(Cruiser prefab)
    {
        Cruiser cruiser = Copy(prefab);
        cruiser.StaticInitialise();
        return cruiser;
    }

    /// <summary>Whether a variant's template is needed and there.</summary>
    internal static bool HasOwnTemplate(IPrefabKey variant)
    {
        bool isNeedless = StaticPrefabKeys.Variants.TryGetIndex(variant, out int index)
            && (VariantCatalog.HasStats(index) || VariantCatalog.Exists(index) && StaticData.Variants[index].IsSpare);
        return VariantFeatureFlags.VariantsEnabled && !isNeedless && PrefabFetcher.HasPrefab(variant);
    }

    private static TBuildable CreateBuildable<TBuildable>(IBuildableWrapper<TBuildable> prefab)
        where TBuildable : class, IBuildable
    {
        IBuildableWrapper<TBuildable> wrapper = Copy<IBuildableWrapper<TBuildable>>(prefab.WrapperObject);
        wrapper.WrapperObject.IsActive = true;
        wrapper.StaticInitialise();
        wrapper.Buildable.Initialise(UIManager);
        return wrapper.Buildable;
    }

    /// <summary>Puts a copy of a template into the active scene and gives its component.</summary>
    public static TPrefab Copy<TPrefab>(TPrefab prefab) where TPrefab : Prefab => Copy<TPrefab>(prefab.SceneObject);

    private static TPrefab Copy<TPrefab>(SceneObject prefab) where TPrefab : class
    {
        Template template = prefab.Template
            ?? throw new ArgumentException($"{prefab.Path} is no template.", nameof(prefab));
        return template.Instantiate().GetRequiredComponent<TPrefab>();
    }
}
