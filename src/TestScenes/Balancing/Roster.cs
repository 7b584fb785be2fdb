using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Gauntlet;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>What players can build, sorted by what the templates say of themselves. It needs a host with the game's content.</summary>
internal static class Roster
{
    extension(BuildableKey key)
    {
        public IBuildable Template => key is UnitKey
            ? PrefabFactory.GetUnitWrapperPrefab(key).Buildable
            : PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;

        public bool CanHit(TargetType type) => key.Template.AttackCapabilities.Contains(type);
    }

    public static IEnumerable<UnitKey> Ships => AllUnits.Where(key => key.UnitCategory == UnitCategory.Naval);

    public static IEnumerable<UnitKey> Aircraft => AllUnits.Where(key => key.UnitCategory == UnitCategory.Aircraft);

    /// <summary>Aircraft that bomb, shoot at or ram what stands on a hull.</summary>
    public static IEnumerable<UnitKey> Raiders => Aircraft.Where(key =>
        key.CanHit(TargetType.Cruiser) || key.CanHit(TargetType.Buildings) || key.Template is KamikazeeController or KamikazooController);

    /// <summary>Buildings that reach across the sea.</summary>
    public static IEnumerable<BuildingKey> Offence => AllBuildings.Where(key =>
        key.CanHit(TargetType.Cruiser) && key.BuildingCategory != BuildingCategory.Defence
        || key.Template is INukeLauncher or DeathstarLauncherController);

    public static IEnumerable<BuildingKey> Shields => AllBuildings.Where(key =>
        key.Template.StageObject.Parent!.GetComponentInChildren<Shield>(includeInactive: true) is not null);

    private static IEnumerable<BuildingKey> AllBuildings => Buildings.AllKeys.Where(PrefabFetcher.HasPrefab);

    private static IEnumerable<UnitKey> AllUnits => StaticPrefabKeys.Units.AllKeys
        .Where(key => PrefabFetcher.HasPrefab(key) && key.Template is not (IGauntletTreasureCarrier or TestAircraftController));

    public static IEnumerable<BuildingKey> DefencesAgainst(TargetType type) => AllBuildings.Where(key => key.CanHit(type));
}
