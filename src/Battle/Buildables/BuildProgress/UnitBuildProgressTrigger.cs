using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>Follows what the factory whose menu is open builds.</summary>
public sealed class UnitBuildProgressTrigger(UnitBuildProgress unitBuildProgress)
{
    public IFactory? Factory
    {
        get;
        set
        {
            if (field is not null)
            {
                field.UnitStarted -= OnUnitStarted;
                field.NewUnitChosen -= OnUnitChosen;
                field.UnitUnderConstructionDestroyed -= OnUnitChosen;
            }

            field = value;
            if (field is null)
                return;

            unitBuildProgress.ShowBuildProgressIfNecessary(field.UnitUnderConstruction, field);
            field.UnitStarted += OnUnitStarted;
            field.NewUnitChosen += OnUnitChosen;
            field.UnitUnderConstructionDestroyed += OnUnitChosen;
        }
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e) =>
        unitBuildProgress.ShowBuildProgressIfNecessary(e.StartedUnit, Factory!);

    private void OnUnitChosen(object? sender, EventArgs e) =>
        unitBuildProgress.ShowBuildProgressIfNecessary(Factory!.UnitWrapper?.Buildable, Factory);
}
