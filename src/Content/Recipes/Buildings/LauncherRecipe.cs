/*
 * Registers the satellite and nuke launchers and gives each the template of what it launches.
 * Those templates are loaded inside the recipes, so the lookup happens when a launcher's template
 * is built and not when its kind is registered. The nuke launcher also has its controllers
 * attached to the named parts of its row.
 */
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds the buildings that launch one satellite or one nuke.</summary>
internal static class LauncherRecipe
{
    public static RowFamilies<BuildingRow> AddLaunchers(this RowFamilies<BuildingRow> families) => families
        .AddWorking<SatelliteLauncherRow>(
            "spySatelliteLauncher", row => new SpySatelliteLauncherController(row.Settings) { SatellitePrefab = FindSatellite(row) })
        .AddWorking<SatelliteLauncherRow>(
            "deathstarLauncher", row => new DeathstarLauncherController(row.Settings) { SatellitePrefab = FindSatellite(row) })
        .Add<NukeLauncherRow>("nukeLauncher", BuildNukeLauncher);

    /// <summary>
    /// The address is the unit folder plus the row's name, which is how RowFamilies registers a
    /// template without a key. Were a key to get the satellite's name, it would be registered under
    /// the key's address and this lookup would have to change.
    /// </summary>
    private static UnitWrapper FindSatellite(SatelliteLauncherRow row)
    {
        // No key names a satellite, so no cache prepares its template.
        UnitWrapper satellite = FindTemplate<UnitWrapper>(BuildableContent.Units.AddressWithoutKey(row.Satellite));
        // Skipped when the template already has its Buildable, so launchers that share a satellite
        // don't initialise it twice.
        if (satellite.Buildable is null)
            satellite.StaticInitialise();
        return satellite;
    }

    private static TPrefab FindTemplate<TPrefab>(string address) where TPrefab : Prefab =>
        GameHost.Current.Assets.Load<Template>(address).Root.GetRequiredComponent<TPrefab>();

    private static SceneObject BuildNukeLauncher(string name, NukeLauncherRow row)
    {
        // The controllers are created first, so that the launcher holds the same instances that
        // are attached to the parts below. The stats are copied with the row's damage, which
        // leaves the shared nuke stats as they are.
        NukeLauncherController launcher = new(row.Settings)
        {
            LeftSiloHalf = new SiloHalfController(),
            RightSiloHalf = new SiloHalfController(),
            Spinner = new NukeSpinner(),
            NukeMissilePrefab = FindTemplate<NukeController>(PrefabFetcher.GetAddress(StaticPrefabKeys.Projectiles.GetKey(ProjectileType.Nuke))),
            NukeStats = ProjectileContent.FindStats(ProjectileType.Nuke) with { Damage = row.Damage },
            NukeImpactSound = Sounds.Find(row.ImpactSound),
        };

        BuildableTree tree = WorkingBuildingRecipe.Build(name, row, launcher);
        // The parts exist only once the tree is built, and are found by name, so the row must name
        // them exactly "Spinner", "LeftSiloHalf" and "RightSiloHalf".
        tree.Base.GetChild("Spinner").AddComponent(launcher.Spinner);
        tree.Base.GetChild("LeftSiloHalf").AddComponent(launcher.LeftSiloHalf);

        // Mirrored, the same angle opens it the other way. Its picture already faces that way.
        SceneObject rightHalf = tree.Base.GetChild("RightSiloHalf");
        rightHalf.AddComponent(launcher.RightSiloHalf);
        rightHalf.Transform.LocalRotation = new Rotation(0, IsMirrored: true);
        // The flip cancels the mirroring for the picture alone: a point 0.3 m right of the hinge
        // goes to -0.3 and back to 0.3.
        rightHalf.GetRequiredComponent<SpriteRenderer>().IsFlippedX = true;
        return tree.Wrapper;
    }
}
