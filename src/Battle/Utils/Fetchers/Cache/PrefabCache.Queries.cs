using System.Diagnostics.CodeAnalysis;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Projectiles;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Utils.Fetchers.Cache;

// What has been loaded. None of these loads anything; PrefabFactory does.
public static partial class PrefabCache
{
    private const string NoHub =
        "PrefabCache has not been initialized. Call PrefabCache.CreatePrefabCacheAsync() first and await it.";

    private const string NoScreens =
        "PrefabCache full catalog not loaded. Await PrefabCache.EnsureFullCatalogLoadedAsync() before opening Loadout/Shop.";

    private const string NoBattle =
        "PrefabCache battle essentials not loaded. Await PrefabCache.EnsureMinimalBattleEssentialsLoadedAsync() before starting battle.";

    /// <summary>The builder drone's template, once the menus' stage has loaded it.</summary>
    public static DroneController? Drone => Find(Drones, StaticPrefabKeys.Effects.BuilderDrone);

    public static IBuildableWrapper<IBuilding> GetBuilding(IPrefabKey key) => After(_screens, NoScreens, Buildings).GetPrefab(key);

    public static IBuildableWrapper<IUnit> GetUnit(IPrefabKey key) => After(_screens, NoScreens, Units).GetPrefab(key);

    public static Cruiser GetCruiser(IPrefabKey key) => After(_screens, NoHub, Cruisers).GetPrefab(key);

    public static bool TryGetCruiser(IPrefabKey key, [NotNullWhen(true)] out Cruiser? cruiser) =>
        Cruisers.TryGetPrefab(key, out cruiser);

    public static ExplosionController GetExplosion(IPrefabKey key) => After(_battle, NoBattle, Explosions).GetPrefab(key);

    public static ShipDeathInitialiser GetShipDeath(IPrefabKey key) => After(_battle, NoBattle, ShipDeaths).GetPrefab(key);

    public static ProjectileControllerBase GetProjectile(IPrefabKey key) => After(_battle, NoBattle, Projectiles).GetPrefab(key);

    public static CaptainExo GetCaptainExo(IPrefabKey key) => After(_hub, NoHub, Captains).GetPrefab(key);

    public static bool TryGetCaptainExo(IPrefabKey key, [NotNullWhen(true)] out CaptainExo? captain) =>
        Captains.TryGetPrefab(key, out captain);

    /// <summary>Nothing until the shop's goods have been loaded.</summary>
    public static Bodykit? GetBodykit(IPrefabKey key) => IsShopCatalogReady ? Bodykits.GetPrefab(key) : null;

    public static bool TryGetBodykit(IPrefabKey key, [NotNullWhen(true)] out Bodykit? bodykit) =>
        Bodykits.TryGetPrefab(key, out bodykit);

    public static VariantPrefab? GetVariant(IPrefabKey key) => Find(Variants, key);

    private static TPrefab? Find<TPrefab>(MultiCache<TPrefab> cache, IPrefabKey key) where TPrefab : class, IPrefab =>
        cache.TryGetPrefab(key, out TPrefab? prefab) ? prefab : null;

    private static MultiCache<TPrefab> After<TPrefab>(LoadStage stage, string tooEarly, MultiCache<TPrefab> cache)
        where TPrefab : class, IPrefab =>
        stage.IsReady ? cache : throw new InvalidOperationException(tooEarly);
}
