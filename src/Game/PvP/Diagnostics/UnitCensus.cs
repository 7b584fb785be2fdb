using System.Text;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Diagnostics;

/// <summary>Counts the units of some cruisers as they come and go, for the performance log.</summary>
public sealed class UnitCensus
{
    private readonly List<ICruiserUnitMonitor> _monitors = [];
    private readonly OrderedDictionary<string, int> _unitTypeCounts = [];

    public int TotalCreated { get; private set; }

    public int TotalDestroyed { get; private set; }

    /// <summary>The most units that a report has seen.</summary>
    public int PeakActive { get; private set; }

    public void Follow(ICruiserUnitMonitor monitor)
    {
        _monitors.Add(monitor);
        monitor.UnitStarted += (_, e) => OnUnitCreated(e.StartedUnit);
        monitor.UnitDestroyed += (_, e) => OnUnitDestroyed(e.DestroyedUnit);
    }

    public void Report(StringBuilder report)
    {
        int active = _monitors.Sum(monitor => monitor.AliveUnits.Count);
        PeakActive = Math.Max(PeakActive, active);
        report.AppendLine($"Units: Active={active} | Peak={PeakActive} | Created={TotalCreated} | Destroyed={TotalDestroyed} | Net={TotalCreated - TotalDestroyed}");
        AppendList(report, "Unit Type Breakdown:", [.. _unitTypeCounts.OrderByDescending(type => type.Value).Select(type => $"{type.Key}: {type.Value}")]);
        AppendList(report, "Pool Stats:",
        [
            .. FactoryProvider.UnitPools.Pools
                .Where(kind => kind.Value.GetTotalCreated() > 0)
                .Select(kind => $"{kind.Key}: Pool={kind.Value.GetPoolSize()} | Created={kind.Value.GetTotalCreated()}"),
        ]);
    }

    private static void AppendList(StringBuilder report, string heading, string[] lines)
    {
        if (lines.Length > 0)
            report.AppendLine(heading);
        foreach (string line in lines)
            report.AppendLine($"  {line}");
    }

    private void OnUnitCreated(IUnit unit)
    {
        TotalCreated++;
        _unitTypeCounts[unit.GetType().Name] = _unitTypeCounts.GetValueOrDefault(unit.GetType().Name) + 1;
    }

    private void OnUnitDestroyed(IUnit unit)
    {
        TotalDestroyed++;
        if (_unitTypeCounts.GetValueOrDefault(unit.GetType().Name) > 0)
            _unitTypeCounts[unit.GetType().Name]--;
    }
}
