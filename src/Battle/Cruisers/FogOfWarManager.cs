using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Cruisers;

/// <summary>
/// Lays a cruiser in fog while something makes it, or the hull always has it, and nothing of the enemy sees through.
/// </summary>
public sealed class FogOfWarManager : IManagedDisposable
{
    private readonly IStageObject _fog;
    private readonly ICruiserBuildingMonitor _friendlyBuildingMonitor;
    private readonly ICruiserBuildingMonitor _enemyBuildingMonitor;
    private readonly ICruiserUnitMonitor _enemyUnitMonitor;
    private readonly bool _startsWithFogActive;
    private readonly List<ITarget> _friendlyFogMakers = [];
    private readonly List<ITarget> _enemyFogPiercers = [];

    public FogOfWarManager(
        IStageObject fog,
        ICruiserBuildingMonitor friendlyBuildingMonitor,
        ICruiserBuildingMonitor enemyBuildingMonitor,
        ICruiserUnitMonitor enemyUnitMonitor,
        bool startsWithFogActive)
    {
        _fog = fog;
        _friendlyBuildingMonitor = friendlyBuildingMonitor;
        _enemyBuildingMonitor = enemyBuildingMonitor;
        _enemyUnitMonitor = enemyUnitMonitor;
        _startsWithFogActive = startsWithFogActive;
        _friendlyBuildingMonitor.BuildingCompleted += OnFriendlyBuildingCompleted;
        _enemyBuildingMonitor.BuildingCompleted += OnEnemyBuildingCompleted;
        _enemyUnitMonitor.UnitCompleted += OnEnemyUnitCompleted;
    }

    public void ActivateStartingFog()
    {
        if (_startsWithFogActive)
            _fog.IsVisible = true;
    }

    /// <summary>Leaves the fog as it is for good.</summary>
    public void DisposeManagedState()
    {
        _friendlyBuildingMonitor.BuildingCompleted -= OnFriendlyBuildingCompleted;
        _enemyBuildingMonitor.BuildingCompleted -= OnEnemyBuildingCompleted;
        _enemyUnitMonitor.UnitCompleted -= OnEnemyUnitCompleted;
        Forget(_friendlyFogMakers);
        Forget(_enemyFogPiercers);
    }

    private void OnFriendlyBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is IFogMaker fogMaker)
            Track(fogMaker, _friendlyFogMakers);
    }

    private void OnEnemyBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is IFogPiercer fogPiercer)
            Track(fogPiercer, _enemyFogPiercers);
    }

    private void OnEnemyUnitCompleted(object? sender, UnitCompletedEventArgs e)
    {
        if (e.CompletedUnit is IFogPiercer fogPiercer)
            Track(fogPiercer, _enemyFogPiercers);
    }

    private void Track(ITarget target, List<ITarget> targets)
    {
        targets.Add(target);
        target.Destroyed += OnTargetDestroyed;
        UpdateFog();
    }

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e)
    {
        e.DestroyedTarget.Destroyed -= OnTargetDestroyed;
        _friendlyFogMakers.Remove(e.DestroyedTarget);
        _enemyFogPiercers.Remove(e.DestroyedTarget);
        UpdateFog();
    }

    private void UpdateFog()
    {
        // The fog goes down with its cruiser, while the enemy may still finish something.
        if (_fog.Exists())
            _fog.IsVisible = (_startsWithFogActive || _friendlyFogMakers.Count > 0) && _enemyFogPiercers.Count == 0;
    }

    private void Forget(List<ITarget> targets)
    {
        foreach (ITarget target in targets)
            target.Destroyed -= OnTargetDestroyed;
        targets.Clear();
    }
}

/// <summary>Hides its own cruiser in fog from its completion to its end.</summary>
public interface IFogMaker : ITarget;

/// <summary>Sees the enemy's cruiser through all fog from its completion to its end.</summary>
public interface IFogPiercer : ITarget;
