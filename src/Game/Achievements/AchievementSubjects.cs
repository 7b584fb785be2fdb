using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Achievements;

/// <summary>What a building or unit counts as. A name counts if it holds the one asked for, so a nova artillery is an artillery.</summary>
internal static class AchievementSubjects
{
    public static string? ResolveBuildableName(ITarget? target) => target switch
    {
        IBuildable { KeyName: { Length: > 0 } keyName } => keyName,
        IBuildable buildable => buildable.PrefabName,
        _ => target.Exists() ? target.StageObject.Name : null,
    };

    public static bool MatchesName(this ITarget? target, string expected) =>
        ResolveBuildableName(target)?.Contains(expected, StringComparison.OrdinalIgnoreCase) ?? false;

    public static bool IsShieldBuilding(this IBuildable building) => building is ShieldGenerator or SectorShieldGenerator or GrapheneBarrier;

    // Their templates are called engineering bays, their texts drone stations.
    public static bool IsDroneStation(this IBuildable building) =>
        building.MatchesName(Buildings.DroneStation.PrefabName) || building.MatchesName(nameof(Buildings.DroneStation));

    public static bool IsAntiStealth(this IBuildable buildable) =>
        buildable is SpySatelliteLauncherController or SpyPlaneController or SpySatelliteController;

    public static bool IsBomber(this IBuildable unit) => unit.MatchesName(Units.Bomber.PrefabName);

    public static bool IsBroadsides(this IBuildable building) => building.MatchesName(Buildings.Broadsides.PrefabName);
}
