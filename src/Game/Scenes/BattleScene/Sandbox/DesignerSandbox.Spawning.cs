using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene.Sandbox;

// Puts the chosen pair into the battle, complete, and takes it out again.
public static partial class DesignerSandbox
{
    /// <summary>From a rig's middle to the stern of a ship, in the rig's widths.</summary>
    private const float ShipDistanceShare = 0.6f;

    private const float AircraftClearanceInM = 0.6f;
    private const float LeastSizeInM = 0.5f;

    private static readonly List<IBuilding> _spawnedBuildings = [];
    private static readonly List<IUnit> _spawnedUnits = [];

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

    /// <summary>From the last to the first. One that dies with another is passed over.</summary>
    private static IEnumerable<T> TakeLiving<T>(List<T> spawned) where T : class, IBuildable
    {
        T[] taken = [.. Enumerable.Reverse(spawned)];
        spawned.Clear();
        return taken.Where(buildable => buildable.IsAlive());
    }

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
        ISlotSpecification specification = template.Buildable.SlotSpecification;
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
    private static Slot? FindSandboxSlot(SlotAccessor slots, ISlotSpecification specification)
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
}
