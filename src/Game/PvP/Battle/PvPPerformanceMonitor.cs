/*
 * Measures a running battle and writes the figures to the log, to a file or to both. The first
 * frame takes the baselines and opens the file. OnFrame then counts frames, looks for garbage
 * collections and, once LogIntervalSeconds have passed, prints a report and starts a new interval.
 * UnitCensus supplies the unit figures: it is hooked to both cruisers when the battle is ready,
 * counts through their events and adds its lines to each report. When the component goes, a
 * closing summary is written to the file alone and the file is closed.
 */
using System.Runtime.InteropServices;
using System.Text;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Battle;

/// <summary>
/// Reports a battle's frame times, memory and units to the log and to a file. Each report forces a full collection, so
/// it is not for players.
/// </summary>
public sealed class PvPPerformanceMonitor(BattleGod battle) : SceneComponent
{
    public const string FileName = "PvPPerformanceLog.log";
    private const string Rule = "==========================================";
    /// <summary>
    /// Byte counts are divided by this as whole numbers, which cuts off the fraction: 1.9 MB prints
    /// as 1, and a change of less than one MB either way prints as 0.
    /// </summary>
    private const long BytesInMB = 1 << 20;

    private readonly UnitCensus _units = new();
    /// <summary>
    /// Null while no file is in use: when LogToFile is off, when opening failed or after a write
    /// failed. WriteToFile then does nothing.
    /// </summary>
    private StreamWriter? _logWriter;
    private bool _isFollowingUnits;
    private float _battleStartTime;
    private float _lastLogTime;
    private int _frameCount;
    private float _lastGCCollectionTime;
    /// <summary>
    /// Counts logged events; several collections between two frames make one event.
    /// </summary>
    private int _gcCollectionCount;
    /// <summary>
    /// The generation 0 count when last looked at, against which CheckGarbageCollection compares.
    /// It moves forward after each event and each report.
    /// </summary>
    private int _gcCollectionsSinceStart;
    private long _lastGCAllocatedMemory;
    private long _peakMemory;
    private long _lastMemory;

    /// <summary>By setting the variable IRONWAKE_PVP_MONITOR.</summary>
    public static bool IsAskedFor => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("IRONWAKE_PVP_MONITOR"));

    public bool EnableMonitoring { get; init; } = true;

    /// <summary>In game time.</summary>
    public float LogIntervalSeconds { get; init; } = 10;

    public bool LogToFile { get; init; } = true;

    public bool LogToConsole { get; init; } = true;

    private static float Now => GameHost.Current.Clock.Time;

    private static long BytesInUse => GC.GetTotalMemory(forceFullCollection: false);

    private static string Date => $"{GameHost.Current.TimeProvider.GetLocalNow():yyyy-MM-dd HH:mm:ss}";

    private static string CollectionCounts => $"{GC.CollectionCount(0)} (Gen0), {GC.CollectionCount(1)} (Gen1), {GC.CollectionCount(2)} (Gen2)";

    private float BattleTime => Now - _battleStartTime;

    protected override void OnFirstFrame()
    {
        if (!EnableMonitoring)
            return;

        _battleStartTime = _lastLogTime = _lastGCCollectionTime = Now;
        (_lastGCAllocatedMemory, _gcCollectionsSinceStart) = (BytesInUse, GC.CollectionCount(0));
        // The file has to be open before the first Write, or the opening banner would miss it.
        if (LogToFile)
            SetUpLogFile();
        Write($"""
            === PERFORMANCE MONITORING STARTED ===
            Initial Memory: {BytesInUse / BytesInMB} MB
            Initial GC Count: {CollectionCounts}
            {Rule}

            """);
    }

    protected override void OnFrame()
    {
        if (!EnableMonitoring)
            return;

        // The battle may not be ready on the first frames, so this is checked until it is. The
        // flag then keeps the units from being counted twice.
        if (!_isFollowingUnits && battle.IsReady)
            FollowUnits();
        // Counted before the report, so that the report divides by at least 1.
        _frameCount++;
        // Must come before the report, whose forced collection moves the baseline and would hide a
        // collection that happened since the last frame.
        CheckGarbageCollection();
        if (Now - _lastLogTime >= LogIntervalSeconds)
            LogPerformanceMetrics();
    }

    protected override void OnGone()
    {
        WriteToFile($"""

            === PERFORMANCE MONITORING ENDED - Total Battle Time: {BattleTime:F1}s ===
            Final Memory: {BytesInUse / BytesInMB} MB
            Peak Memory: {_peakMemory / BytesInMB} MB
            Total Units Created: {_units.TotalCreated}
            Total Units Destroyed: {_units.TotalDestroyed}
            Peak Active Units: {_units.PeakActive}
            GC Collections: {CollectionCounts}
            === Log Ended {Date} ===
            """);
        _logWriter?.Dispose();
    }

    private void SetUpLogFile()
    {
        try
        {
            // Replaces the log of an earlier battle. Each line is flushed as it is written, so
            // what was logged isn't left in the writer's buffer should the game stop suddenly.
            _logWriter = new StreamWriter(GameHost.Current.Folder.PathOf(FileName)) { AutoFlush = true };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"PvPPerformanceMonitor: Failed to create log file: {failure.Message}");
        }

        WriteToFile($"""
            === PvP BATTLE PERFORMANCE LOG - Started {Date} ===
            Nimbus Version: {typeof(GameHost).Assembly.GetName().Version}
            Platform: {RuntimeInformation.OSDescription}
            {Rule}

            """);
    }

    private void FollowUnits()
    {
        _isFollowingUnits = true;
        _units.Follow(battle.PlayerCruiser.UnitMonitor);
        _units.Follow(battle.EnemyCruiser.UnitMonitor);
    }

    /// <summary>Every collection takes in the youngest generation.</summary>
    private void CheckGarbageCollection()
    {
        if (GC.CollectionCount(0) == _gcCollectionsSinceStart)
            return;

        long bytes = BytesInUse;
        Write(
            $"[GC EVENT] Time: {BattleTime:F1}s | Gen0: {GC.CollectionCount(0)} | Gen1: {GC.CollectionCount(1)} | Gen2: {GC.CollectionCount(2)} | "
            + $"Time since last GC: {Now - _lastGCCollectionTime:F2}s | Memory before: {_lastGCAllocatedMemory / BytesInMB} MB | "
            + $"Memory after: {bytes / BytesInMB} MB | Delta: {(bytes - _lastGCAllocatedMemory) / BytesInMB} MB");
        _gcCollectionCount++;
        (_lastGCCollectionTime, _lastGCAllocatedMemory, _gcCollectionsSinceStart) = (Now, bytes, GC.CollectionCount(0));
    }

    /// <summary>
    /// The allocated bytes are read before the forced full collection and the total after it, so
    /// the gap between them is roughly what could be freed.
    /// </summary>
    private void LogPerformanceMetrics()
    {
        (long allocated, long total) = (BytesInUse, GC.GetTotalMemory(forceFullCollection: true));
        _peakMemory = Math.Max(_peakMemory, allocated);
        // In seconds: 600 frames in 10 s give 0.0167, printed as 16.67 ms and 60.0 FPS.
        float frameTime = (Now - _lastLogTime) / _frameCount;

        StringBuilder report = new($"""
            === PERFORMANCE METRICS - Battle Time: {BattleTime:F1}s ===
            Frame Stats: Count={_frameCount} | Avg Frame Time={frameTime * TimeSpan.MillisecondsPerSecond:F2}ms | Avg FPS={1 / frameTime:F1}
            Memory: Allocated={allocated / BytesInMB} MB | Total={total / BytesInMB} MB | Peak={_peakMemory / BytesInMB} MB | Delta={(allocated - _lastMemory) / BytesInMB} MB
            GC Collections: Gen0={GC.CollectionCount(0)} | Gen1={GC.CollectionCount(1)} | Gen2={GC.CollectionCount(2)} | Total Events={_gcCollectionCount}

            """);
        _units.Report(report);
        Write(report.AppendLine(Rule).ToString());

        // The forced collection is no event of the battle's.
        (_frameCount, _lastLogTime, _lastMemory, _gcCollectionsSinceStart) = (0, Now, allocated, GC.CollectionCount(0));
    }

    private void Write(string text)
    {
        if (LogToConsole)
            Log.Information(text);
        WriteToFile(text);
    }

    private void WriteToFile(string text)
    {
        try
        {
            _logWriter?.WriteLine(text);
        }
        catch (IOException)
        {
            // A full disk ends the file, not the battle.
            _logWriter = null;
        }
    }
}

/// <summary>Counts the units of some cruisers as they come and go, for the performance log.</summary>
public sealed class UnitCensus
{
    private readonly List<ICruiserUnitMonitor> _monitors = [];
    private readonly OrderedDictionary<string, int> _unitTypeCounts = [];

    public int TotalCreated { get; private set; }

    public int TotalDestroyed { get; private set; }

    /// <summary>The most units that a report has seen.</summary>
    public int PeakActive { get; private set; }

    /// <summary>
    /// To be called once for a monitor: a second call would count its living units and its events
    /// twice.
    /// </summary>
    public void Follow(ICruiserUnitMonitor monitor)
    {
        _monitors.Add(monitor);
        monitor.UnitStarted += (_, e) => OnUnitCreated(e.StartedUnit);
        monitor.UnitDestroyed += (_, e) => OnUnitDestroyed(e.DestroyedUnit);
    }

    /// <summary>
    /// Active is asked of the monitors, while Net comes from the events counted, so units already
    /// alive before Follow are in Active only.
    /// </summary>
    public void Report(StringBuilder report)
    {
        int active = _monitors.Sum(monitor => monitor.AliveUnits.Count);
        PeakActive = Math.Max(PeakActive, active);
        report.AppendLine($"Units: Active={active} | Peak={PeakActive} | Created={TotalCreated} | Destroyed={TotalDestroyed} | Net={TotalCreated - TotalDestroyed}");
        // Types with equal counts keep the order in which they first appeared, and a type whose
        // units are all gone stays listed with 0.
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
        // A type that was never counted gives 0 here, so no missing key is read and no count falls
        // below 0, though the total above still rises.
        if (_unitTypeCounts.GetValueOrDefault(unit.GetType().Name) > 0)
            _unitTypeCounts[unit.GetType().Name]--;
    }
}
