using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>
/// Makes the battle scene a workbench: two rigs that can't sink, no opponent, and a panel that puts any building or unit
/// on either side. Nothing that happens there is booked to the player.
/// </summary>
public static class DesignerSandbox
{
    public const string SceneName = "DesignerSandbox";
    public const int NoChoice = -1;
    private const string ShieldWord = "Shield";

    /// <summary>From a rig's middle to the stern of a ship, in the rig's widths.</summary>
    private const float ShipDistanceShare = 0.6f;

    private const float AircraftClearanceInM = 0.6f;
    private const float LeastSizeInM = 0.5f;

    private static readonly List<IBuilding> _spawnedBuildings = [];
    private static readonly List<IUnit> _spawnedUnits = [];

    public static bool IsActive => ApplicationModel.IsSandbox;

    /// <summary>All buildings, then all units.</summary>
    public static IReadOnlyList<CatalogEntry> Catalog => field ??= BuildCatalog();

    public static int PreferredFriendlyIndex { get; private set; } = NoChoice;

    public static int PreferredEnemyIndex { get; private set; } = NoChoice;

    /// <summary>The battle that starts next is the sandbox's. No save is uploaded for the rest of the run.</summary>
    public static void ApplySetup()
    {
        ApplicationModel.IsSandbox = true;
        DataProvider.SuppressCloudSaveForAgentAutomation(SceneName);
        ApplicationModel.Mode = GameMode.Skirmish;
    }

    /// <summary>The choices are remembered for the next sandbox of this run.</summary>
    public static void End()
    {
        ApplicationModel.IsSandbox = false;
        _spawnedBuildings.Clear();
        _spawnedUnits.Clear();
    }

    public static void OnBattleReady(BattleSceneGod god)
    {
        if (!IsActive)
            return;

        HideSelector(god.Hud.LeftPanelInitialiser.BuildMenuInitialiser);
        god.Vignette.SceneObject.IsActive = false;
        foreach (Cruiser rig in (Cruiser[])[god.PlayerCruiser, god.AICruiser])
        {
            StripHullBonuses(rig);
            rig.MakeInvincible();
        }

        god.SceneObject.Scene!.Find<DesignerSandboxPanel>(includeInactive: true)!.Initialise(god);
    }

    /// <summary>Takes the place of the battle's completion, which would pay for what was destroyed.</summary>
    public static void Leave(bool retry) => SceneNavigator.GoToScene(retry ? SceneName : SceneNames.SCREENS_SCENE, stopMusic: true);

    /// <summary>The first entry's for a key that isn't listed.</summary>
    public static int IndexOf(IPrefabKey? key) =>
        Catalog.Index().FirstOrDefault(entry => entry.Item.Key.PrefabPath == key?.PrefabPath).Index;

    public static void RememberChoice(int friendlyIndex, int enemyIndex) =>
        (PreferredFriendlyIndex, PreferredEnemyIndex) = (friendlyIndex, enemyIndex);

    /// <summary>An enemy that gives the friendly one something to do.</summary>
    public static async Task<IPrefabKey> SuggestEnemy(IPrefabKey friendly)
    {
        if (friendly is UnitKey unit)
            return unit.UnitCategory == UnitCategory.Aircraft ? Keys.Buildings.AirTurret : Keys.Buildings.ShipTurret;

        BuildingFunction function = (await PrefabFactory.GetBuildingWrapperPrefabAsync(friendly)).Buildable.SlotSpecification.BuildingFunction;
        if (function == BuildingFunction.AntiAir)
            return Keys.Units.Fighter;

        bool isShield = function == BuildingFunction.Shield || friendly.PrefabName.Contains(ShieldWord, StringComparison.OrdinalIgnoreCase);
        return isShield ? Keys.Units.Bomber : Keys.Units.AttackBoat;
    }

    /// <summary>Replaces the last pair, unless a template doesn't load.</summary>
    /// <returns>What the designer is told.</returns>
    public static async Task<string> Spawn(Cruiser? player, Cruiser? enemy, IPrefabKey? friendlyKey, IPrefabKey? enemyKey)
    {
        string?[] failures = await Task.WhenAll(LoadAndDescribe(friendlyKey), LoadAndDescribe(enemyKey));

        // The battle may have been left meanwhile.
        if (!player.Exists() || !enemy.Exists())
            return Say("NotReady");
        if ((failures[0] ?? failures[1]) is { } failure)
            return failure;

        ClearSpawned();
        return $"{Place(player, friendlyKey!, Say("Left"))}\n{Place(enemy, enemyKey!, Say("Right"))}";
    }

    public static void ClearSpawned()
    {
        foreach (IBuilding building in TakeLiving(_spawnedBuildings))
        {
            building.ParentCruiser!.SlotAccessor.GetSlot(building)?.ClearForReplacement();
            building.Destroy();
        }

        foreach (IUnit unit in TakeLiving(_spawnedUnits))
            unit.Destroy();
    }

    internal static string Say(string key, params object?[] values) =>
        string.Format(LocTableCache.BattleSceneTable.GetString($"Sandbox/{key}"), values);

    private static void HideSelector(BuildMenuInitialiser menu)
    {
        menu.SceneObject.IsActive = false;
        menu.SelectorPanel.SceneObject.IsActive = false;
    }

    private static void StripHullBonuses(Cruiser rig)
    {
        foreach (BoostStats boost in rig.Boosts.ToList())
            rig.RemoveBoost(boost);
    }

    private static List<CatalogEntry> BuildCatalog() =>
    [
        .. Keys.Buildings.AllKeys.Select(key => new CatalogEntry(Say("Building", key.BuildingCategory, key.PrefabName), key)),
        .. Keys.Units.AllKeys.Select(key => new CatalogEntry(Say("Unit", key.UnitCategory, key.PrefabName), key)),
    ];

    /// <summary>Nothing if the template is there.</summary>
    private static async Task<string?> LoadAndDescribe(IPrefabKey? key)
    {
        if (key is null)
            return Say("PickFirst");

        try
        {
            await (key is UnitKey ? PrefabFactory.GetUnitWrapperPrefabAsync(key) : (Task)PrefabFactory.GetBuildingWrapperPrefabAsync(key));
            return null;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"[DesignerSandbox] {key.PrefabName}");
            return Say("NotLoaded", key.PrefabName);
        }
    }

    private static string Place(Cruiser rig, IPrefabKey key, string side)
    {
        try
        {
            return key is UnitKey
                ? PlaceUnit(rig, PrefabFactory.GetUnitWrapperPrefab(key), side)
                : PlaceBuilding(rig, PrefabFactory.GetBuildingWrapperPrefab(key), side);
        }
        catch (Exception exception)
        {
            Log.Error($"[DesignerSandbox] Spawn failed for {key.PrefabName} on the {side}: {exception}");
            return Say("Failed", key.PrefabName, side, exception.Message);
        }
    }

    private static string PlaceBuilding(Cruiser rig, IBuildableWrapper<IBuilding> template, string side)
    {
        SlotSpecification specification = template.Buildable.SlotSpecification;
        Slot? slot = FindSandboxSlot(rig.SlotAccessor, specification);
        if (slot is not null)
        {
            _spawnedBuildings.Add(rig.ConstructBuilding(template, slot, ignoreBuildTime: true, ignoreDroneRequirement: true));

            // A player would now be offered the slots for another one.
            rig.SlotHighlighter.UnhighlightSlots();
        }

        return Say(slot is null ? "NoSlot" : "InSlot", template.Buildable.Name, specification.SlotType, side);
    }

    /// <summary>A slot that is kept for another role will do, if there is no better one.</summary>
    private static Slot? FindSandboxSlot(SlotAccessor slots, SlotSpecification specification)
    {
        if (slots.IsSlotAvailable(specification))
            return slots.GetFreeSlot(specification);

        IReadOnlyList<Slot> free = slots.GetFreeSlots(specification.SlotType);
        return specification.PreferFromFront ? free.FirstOrDefault() : free.LastOrDefault();
    }

    private static string PlaceUnit(Cruiser rig, IBuildableWrapper<IUnit> template, string side)
    {
        Unit unit = (Unit)PrefabFactory.CreateUnit(template);
        bool isAircraft = unit.Category == UnitCategory.Aircraft;
        _spawnedUnits.Add(ReadyUnits.LaunchCopy(unit, isAircraft ? AircraftPosition(rig, unit) : ShipPosition(rig, unit), rig));
        return Say(isAircraft ? "Above" : "InFront", unit.PrefabName, side);
    }

    private static Vector2 ShipPosition(Cruiser rig, IUnit ship)
    {
        float distance = ShipDistanceShare * rig.Size.X + SafeSize(ship).X / 2;
        return new Vector2(rig.Position.X + (rig.Direction == Direction.Right ? distance : -distance), Constants.WATER_LINE + ship.YSpawnOffset);
    }

    private static Vector2 AircraftPosition(Cruiser rig, IUnit aircraft) =>
        rig.Position + new Vector2(0, (rig.Size.Y + SafeSize(aircraft).Y) / 2 + AircraftClearanceInM);

    private static Vector2 SafeSize(IUnit unit) => Vector2.Max(unit.Size, new Vector2(LeastSizeInM));

    /// <summary>From the last to the first. One that dies with another is passed over.</summary>
    private static IEnumerable<T> TakeLiving<T>(List<T> spawned) where T : class, IBuildable
    {
        T[] taken = [.. Enumerable.Reverse(spawned)];
        spawned.Clear();
        return taken.Where(buildable => buildable.IsAlive());
    }
}

/// <summary>A building or unit that the designer can choose.</summary>
public sealed record CatalogEntry(string Label, IPrefabKey Key);
