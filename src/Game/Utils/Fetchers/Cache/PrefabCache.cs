/*
 * Keeps one cache of templates for each kind of object. The loading stages fill these caches ahead
 * of need, asking each for the keys it lacks, and Clear replaces them all after resetting the
 * fetcher.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Effects.Deaths;
using Ironwake.Effects.Drones;
using Ironwake.Effects.Explosions;
using Ironwake.Projectiles;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>The application's object templates.</summary>
public static partial class PrefabCache
{
    internal static MultiCache<CaptainExo> Captains { get; private set; } = new();

    internal static MultiCache<Cruiser> Cruisers { get; private set; } = new();

    /// <summary>
    /// Filled in two steps: the menus' stage loads the unlocked buildings, or all of them without a
    /// saved game, and the battle's stage adds those still missing.
    /// </summary>
    internal static MultiCache<IBuildableWrapper<IBuilding>> Buildings { get; private set; } = new();

    internal static MultiCache<IBuildableWrapper<IUnit>> Units { get; private set; } = new();

    internal static MultiCache<DroneController> Drones { get; private set; } = new();

    internal static MultiCache<ProjectileControllerBase> Projectiles { get; private set; } = new();

    internal static MultiCache<ExplosionController> Explosions { get; private set; } = new();

    internal static MultiCache<ShipDeathInitialiser> ShipDeaths { get; private set; } = new();

    internal static MultiCache<Bodykit> Bodykits { get; private set; } = new();

    internal static MultiCache<VariantPrefab> Variants { get; private set; } = new();

    /// <summary>Forgets every template, because a new host has content of its own.</summary>
    public static void Clear()
    {
        PrefabFetcher.Reset();
        // New caches rather than emptied ones: a load still running goes on with the old cache,
        // not this one. So read the property each time instead of keeping its value.
        Captains = new();
        Cruisers = new();
        Buildings = new();
        Units = new();
        Drones = new();
        Projectiles = new();
        Explosions = new();
        ShipDeaths = new();
        Bodykits = new();
        Variants = new();
    }
}
