using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.ThreatMonitors;

/// <summary>Makes monitors that watch the player's cruiser; a new one at each call.</summary>
public sealed class ThreatMonitorFactory(ICruiserController playerCruiser, ITime time, IDeferrer deferrer)
{
    private const float AIR_HIGH_THREAT_DRONE_NUM = 6;
    private const float NAVAL_HIGH_THREAT_DRONE_NUM = 6;
    private const float ROCKET_LAUNCHER_HIGH_THREAT_BUILDING_NUM = 0.5f;
    private const float STEALTH_GENERATOR_HIGH_THREAT_BUILDING_NUM = 0.5f;

    public BaseThreatMonitor CreateAirThreatMonitor() =>
        new FactoryThreatMonitor(playerCruiser, new ThreatEvaluator(AIR_HIGH_THREAT_DRONE_NUM), UnitCategory.Aircraft);

    public BaseThreatMonitor CreateNavalThreatMonitor() =>
        new FactoryThreatMonitor(playerCruiser, new ThreatEvaluator(NAVAL_HIGH_THREAT_DRONE_NUM), UnitCategory.Naval);

    public BaseThreatMonitor CreateRocketThreatMonitor() =>
        new BuildingThreatMonitor<RocketLauncherController>(playerCruiser, new ThreatEvaluator(ROCKET_LAUNCHER_HIGH_THREAT_BUILDING_NUM));

    public BaseThreatMonitor CreateStealthThreatMonitor() =>
        new BuildingThreatMonitor<StealthGenerator>(playerCruiser, new ThreatEvaluator(STEALTH_GENERATOR_HIGH_THREAT_BUILDING_NUM));

    public BaseThreatMonitor CreateDelayedThreatMonitor(BaseThreatMonitor coreMonitor) => new DelayedThreatMonitor(coreMonitor, time, deferrer);
}
