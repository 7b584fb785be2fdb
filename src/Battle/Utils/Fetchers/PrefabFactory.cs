using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Utils.Fetchers;

/// <summary>
/// Finds object templates and makes objects from them. A template that isn't loaded yet is loaded when it is asked
/// for: inside the call, or on later turns by the asynchronous operations.
/// </summary>
public static class PrefabFactory
{
    private static BattlePools _pools = new();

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

    /// <summary>Puts a copy of a template into the active scene and gives its component.</summary>
    public static TPrefab Copy<TPrefab>(TPrefab prefab) where TPrefab : Prefab => Copy<TPrefab>(prefab.SceneObject);

    public static TemplateNames? GetNames(BuildingKey key) => NamesOf(GetBuildingWrapperPrefab(key));

    public static TemplateNames? GetNames(UnitKey key) => NamesOf(GetUnitWrapperPrefab(key));

    /// <summary>Nothing for a hull that hasn't been loaded.</summary>
    public static TemplateNames? GetNames(HullKey key) =>
        TryGetCruiserPrefab(key, out Cruiser? cruiser)
            ? new TemplateNames(cruiser.SceneObject.Name, cruiser.Name)
            : null;

    /// <summary>Makes in advance what a battle is likely to need, so that little is made while it runs.</summary>
    public static void CreatePools()
    {
        _pools = new BattlePools();
        _pools.Fill();
    }

    /// <summary>Forgets the pools of a battle whose scene has gone.</summary>
    public static void ClearPool() => _pools = new BattlePools();

    /// <summary>A new one for the caller to activate. Like the next three, it joins its pool afterwards.</summary>
    public static IPoolable<Vector3> CreateExplosion(ExplosionType type) => _pools.Of(type).CreateItem();

    public static IPoolable<Vector3> CreateShipDeath(ShipDeathType type) => _pools.Of(type).CreateItem();

    public static TProjectile CreateProjectile<TProjectile>(ProjectileType type) where TProjectile : ProjectileControllerBase =>
        (TProjectile)_pools.Of(type).CreateItem();

    public static DroneController CreateDrone() => _pools.Drones.CreateItem();

    public static IPoolable<Vector3> ShowExplosion(ExplosionType type, Vector3 position) =>
        _pools.Of(type).GetItem(position);

    /// <param name="scale">1 is the template's own size.</param>
    public static IPoolable<Vector3> ShowExplosion(ExplosionType type, Vector3 position, float scale)
    {
        IPoolable<Vector3> shown = _pools.Of(type).TakeItem();
        if (shown is Explosion explosion)
            explosion.Activate(position, scale);
        else
            shown.Activate(position);
        return shown;
    }

    public static ShipDeath ShowShipDeath(ShipDeathType type, Vector3 position, Faction faction)
    {
        ShipDeath shown = _pools.Of(type).TakeItem();
        shown.Activate(position, faction);
        return shown;
    }

    /// <summary>A projectile, which the caller activates.</summary>
    public static ProjectileControllerBase TakeProjectile(ProjectileType type) => _pools.Of(type).TakeItem();

    /// <summary>Launches a projectile.</summary>
    public static TProjectile GetProjectile<TProjectile>(ProjectileType type, ProjectileActivationArgs activationArgs)
        where TProjectile : ProjectileControllerBase
    {
        TProjectile projectile = (TProjectile)TakeProjectile(type);
        projectile.Activate(activationArgs);
        return projectile;
    }

    /// <summary>A builder drone, which the caller activates.</summary>
    public static DroneController GetDrone() => _pools.Drones.TakeItem();

    /// <summary>Loads the buildings and units that the player's menus in battle hold.</summary>
    public static Task WarmupLoadoutSelectionBuildablesAsync(GameModel game) =>
        LoadBuildingsAndUnitsAsync(
            game.PlayerLoadout.SelectedBuildings.Values.SelectMany(keys => keys),
            game.PlayerLoadout.SelectedUnits.Values.SelectMany(keys => keys));

    /// <summary>The same for a caller that needn't wait. Repeated calls share the loads.</summary>
    public static Task StartLoadoutWarmupInBackground(GameModel game)
    {
        Task warmup = WarmupLoadoutSelectionBuildablesAsync(game);
        warmup.Forget("Loading the loadout's buildings and units");
        return warmup;
    }

    /// <summary>Loads all that the player has unlocked.</summary>
    public static Task WarmupLoadoutBuildingsAndUnitsAsync(GameModel game) =>
        LoadBuildingsAndUnitsAsync(game.UnlockedBuildings, game.UnlockedUnits);

    /// <summary>Loads the first few of them.</summary>
    public static Task WarmupLoadoutBuildingsAndUnitsFirstBatchAsync(GameModel game, int maxBuildings, int maxUnits) =>
        LoadBuildingsAndUnitsAsync(game.UnlockedBuildings.Take(maxBuildings), game.UnlockedUnits.Take(maxUnits));

    /// <summary>Loads the skin and the variants of a loadout.</summary>
    public static Task WarmupLoadoutSelectionPrefabsAsync(Loadout loadout)
    {
        List<Task> loads = [];
        foreach (int variant in loadout.SelectedVariants.Where(VariantCatalog.IsSelectable).Distinct())
            loads.Add(GetVariantAsync(StaticPrefabKeys.Variants.GetVariantKey(variant)));

        int bodykit = loadout.SelectedBodykit;
        if (bodykit >= 0 && bodykit < StaticData.Bodykits.Count)
            loads.Add(GetBodykitAsync(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykit)));
        return Task.WhenAll(loads);
    }

    /// <summary>There is nothing to wait for: the display catalogue holds what variants change.</summary>
    public static Task WarmupAllVariantsAsync() => Task.CompletedTask;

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

    private static TemplateNames NamesOf(IBuildableWrapper<IBuildable> wrapper) =>
        new(wrapper.WrapperObject.Name, wrapper.Buildable.Name);

    private static Task LoadBuildingsAndUnitsAsync(IEnumerable<BuildingKey> buildings, IEnumerable<UnitKey> units) =>
        Task.WhenAll([.. buildings.Select(GetBuildingWrapperPrefabAsync), .. units.Select(GetUnitWrapperPrefabAsync)]);

    private static TPrefab Copy<TPrefab>(SceneObject prefab) where TPrefab : class
    {
        Template template = prefab.Template
            ?? throw new ArgumentException($"{prefab.Path} is no template.", nameof(prefab));
        return template.Instantiate().GetRequiredComponent<TPrefab>();
    }
}
