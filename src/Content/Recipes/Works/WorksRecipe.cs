using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Offensive;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Tactical;
using Ironwake.Buildables.Units;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Content.Recipes.Shields;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Recipes.Works;

/// <summary>Builds the buildings without a gun from their rows.</summary>
internal static class WorksRecipe
{
    private const string EmittersName = "Emitters";

    public static void AddFamilies(RowFamilies<BuildingRow> families)
    {
        families.Add<FactoryRow>("airFactory", (name, row) => BuildFactory(name, row, new AirFactory(row.Settings)));
        families.Add<FactoryRow>("navalFactory", (name, row) => BuildFactory(name, row, new NavalFactory(row.Settings)));
        families.Add<DroneStationRow>("droneStation", (name, row) =>
            Build(name, row, new DroneStation(row.Settings) { NumOfDronesProvided = row.NumOfDronesProvided }).Wrapper);
        families.Add<DroneFactoryRow>("droneFactory", (name, row) =>
            Build(name, row, new DroneFactory(row.Settings) { DronesPerMinute = row.DronesPerMinute, MaxDrones = row.MaxDrones }).Wrapper);
        families.Add<CreditGeneratorRow>("creditGenerator", BuildCreditGenerator);

        families.Add<ShieldBuildingRow>("shieldGenerator", (name, row) =>
            BuildShielded(name, row, new ShieldGenerator(row.Settings), ShieldRecipe.AddRoundShield));
        families.Add<ShieldBuildingRow>("ultraShieldGenerator", (name, row) =>
            BuildShielded(name, row, new UltraShieldGenerator(row.Settings), ShieldRecipe.AddRoundShield));
        families.Add<ShieldBuildingRow>("sectorShieldGenerator", (name, row) =>
            BuildShielded(name, row, new SectorShieldGenerator(row.Settings), ShieldRecipe.AddSectorShield));
        families.Add<ShieldBuildingRow>("grapheneBarrier", (name, row) =>
            BuildShielded(name, row, new GrapheneBarrier(row.Settings), ShieldRecipe.AddGrapheneShield));

        families.Add<BoosterRow>("localBooster", (name, row) =>
            BuildBooster(name, row, new LocalBoosterController(row.Settings) { BoostMultiplier = row.BoostMultiplier }));
        families.Add<BoosterRow>("globalBooster", (name, row) =>
            BuildBooster(name, row, new GlobalBoosterController(row.Settings) { BoostMultiplier = row.BoostMultiplier }));
        families.Add<BoosterRow>("controlTower", (name, row) =>
            BuildBooster(name, row, new ControlTowerController(row.Settings) { BoostMultiplier = row.BoostMultiplier }));
        families.Add<WorksRow>("stealthGenerator", (name, row) => Build(name, row, new StealthGenerator(row.Settings)).Wrapper);
        families.Add<WorksRow>("kamikazeSignal", (name, row) => Build(name, row, new KamikazeSignal(row.Settings)).Wrapper);

        families.Add<SatelliteLauncherRow>("spySatelliteLauncher", (name, row) =>
            Build(name, row, new SpySatelliteLauncherController(row.Settings) { SatellitePrefab = FindSatellite(row) }).Wrapper);
        families.Add<SatelliteLauncherRow>("deathstarLauncher", (name, row) =>
            Build(name, row, new DeathstarLauncherController(row.Settings) { SatellitePrefab = FindSatellite(row) }).Wrapper);
        families.Add<NukeLauncherRow>("nukeLauncher", BuildNukeLauncher);
    }

    /// <summary>A building that is at work from its completion on.</summary>
    private static BuildableTree Build(string name, WorksRow row, Building building)
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, building);
        SceneObject emitters = tree.Body.AddEmitters(EmittersName, row);
        building.CompletedBuildable += (_, _) => emitters.IsActive = true;
        return tree;
    }

    private static SceneObject BuildFactory(string name, FactoryRow row, Factory factory)
    {
        factory.SelectedSound = new AudioClipWrapper(Sounds.Find(row.SelectedSound));
        factory.UnitSelectedSound = new AudioClipWrapper(Sounds.Find(row.UnitSelectedSound));

        BuildableTree tree = BuildableRecipe.Build(name, row, factory);
        SceneObject emitters = tree.Body.AddEmitters(EmittersName, row);
        factory.DroneNumChanged += (_, _) => emitters.IsActive = factory.UnitWrapper is not null && factory.NumOfDrones > 0;
        return tree.Wrapper;
    }

    private static SceneObject BuildCreditGenerator(string name, CreditGeneratorRow row)
    {
        BuildableTree tree = Build(name, row, new CreditGenerator(row.Settings) { CreditsPerTick = row.CreditsPerTick });
        tree.Body.AddChild(CreditGenerator.CreditGainFeedbackChildName).AddComponent(EmitterRecipe.CreateCoins());
        return tree.Wrapper;
    }

    private static SceneObject BuildShielded(
        string name, ShieldBuildingRow row, Building building, Action<SceneObject, ShieldRow, Vector2> addShield)
    {
        BuildableTree tree = Build(name, row, building);
        addShield(tree.Body, row.Shield, row.Foot);
        return tree.Wrapper;
    }

    private static SceneObject BuildBooster(string name, BoosterRow row, Booster booster)
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, booster);
        tree.Body.AddEmitters(Booster.GlowChildName, row);
        return tree.Wrapper;
    }

    private static UnitWrapper FindSatellite(SatelliteLauncherRow row)
    {
        // No key names a satellite, so no cache prepares its template.
        UnitWrapper satellite = FindTemplate<UnitWrapper>(BuildableContent.Units.AddressWithoutKey(row.Satellite));
        if (satellite.Buildable is null)
            satellite.StaticInitialise();
        return satellite;
    }

    private static TPrefab FindTemplate<TPrefab>(string address) where TPrefab : Prefab =>
        GameHost.Current.Assets.Load<Template>(address).Root.GetRequiredComponent<TPrefab>();

    private static SceneObject BuildNukeLauncher(string name, NukeLauncherRow row)
    {
        NukeLauncherController launcher = new(row.Settings)
        {
            LeftSiloHalf = new SiloHalfController(),
            RightSiloHalf = new SiloHalfController(),
            Spinner = new NukeSpinner(),
            NukeMissilePrefab = FindTemplate<NukeController>(PrefabFetcher.GetAddress(StaticPrefabKeys.Projectiles.GetKey(ProjectileType.Nuke))),
            NukeStats = ProjectileContent.FindStats(ProjectileType.Nuke) with { Damage = row.Damage },
            NukeImpactSound = Sounds.Find(row.ImpactSound),
        };

        BuildableTree tree = Build(name, row, launcher);
        tree.Base.GetChild("Spinner").AddComponent(launcher.Spinner);
        tree.Base.GetChild("LeftSiloHalf").AddComponent(launcher.LeftSiloHalf);

        // Mirrored, the same angle opens it the other way. Its picture already faces that way.
        SceneObject rightHalf = tree.Base.GetChild("RightSiloHalf");
        rightHalf.AddComponent(launcher.RightSiloHalf);
        rightHalf.Transform.LocalRotation = new Rotation(0, IsMirrored: true);
        rightHalf.GetRequiredComponent<SpriteRenderer>().IsFlippedX = true;
        return tree.Wrapper;
    }
}
