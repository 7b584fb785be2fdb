using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Construction;

namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Tells when one of a cruiser's factories is ready, and when it is given work.</summary>
public sealed class FactoryMonitor
{
    public FactoryMonitor(ICruiserBuildingMonitor buildingMonitor) => buildingMonitor.BuildingCompleted += OnBuildingCompleted;

    public event EventHandler? FactoryCompleted;

    public event EventHandler? UnitChosen;

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        FactoryCompleted?.Invoke(this, EventArgs.Empty);
        factory.NewUnitChosen += OnNewUnitChosen;
        factory.Destroyed += OnFactoryDestroyed;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e) => UnitChosen?.Invoke(this, EventArgs.Empty);

    private void OnFactoryDestroyed(object? sender, DestroyedEventArgs e)
    {
        IFactory factory = (IFactory)e.DestroyedTarget;
        factory.NewUnitChosen -= OnNewUnitChosen;
        factory.Destroyed -= OnFactoryDestroyed;
    }
}
