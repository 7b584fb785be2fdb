using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Projectiles;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>The application's object templates.</summary>
public static partial class PrefabCache
{
    internal static MultiCache<CaptainExo> Captains { get; } = new();

    internal static MultiCache<Cruiser> Cruisers { get; } = new();

    internal static MultiCache<IBuildableWrapper<IBuilding>> Buildings { get; } = new();

    internal static MultiCache<IBuildableWrapper<IUnit>> Units { get; } = new();

    internal static MultiCache<DroneController> Drones { get; } = new();

    internal static MultiCache<ProjectileControllerBase> Projectiles { get; } = new();

    internal static MultiCache<ExplosionController> Explosions { get; } = new();

    internal static MultiCache<ShipDeathInitialiser> ShipDeaths { get; } = new();

    internal static MultiCache<Bodykit> Bodykits { get; } = new();

    internal static MultiCache<VariantPrefab> Variants { get; } = new();

    /// <summary>Forgets every template, because a new host has content of its own.</summary>
    public static void Clear()
    {
        PrefabFetcher.Reset();
        _hub.Clear();
        _screens.Clear();
        _battle.Clear();
        _shop.Clear();
        Captains.Clear();
        Cruisers.Clear();
        Buildings.Clear();
        Units.Clear();
        Drones.Clear();
        Projectiles.Clear();
        Explosions.Clear();
        ShipDeaths.Clear();
        Bodykits.Clear();
        Variants.Clear();
    }
}
