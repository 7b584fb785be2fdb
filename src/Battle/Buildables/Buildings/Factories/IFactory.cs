using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Properties;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>A building that makes units.</summary>
public interface IFactory : IBuilding
{
    event EventHandler<UnitStartedEventArgs>? UnitStarted;

    event EventHandler<UnitCompletedEventArgs>? UnitCompleted;

    event EventHandler? NewUnitChosen;

    event EventHandler? UnitUnderConstructionDestroyed;

    UnitCategory UnitCategory { get; }

    /// <summary>The drones that work on units now.</summary>
    int NumOfDrones { get; }

    /// <summary>The template of the chosen unit.</summary>
    IBuildableWrapper<IUnit>? UnitWrapper { get; }

    IUnit? UnitUnderConstruction { get; }

    IObservableValue<bool> IsUnitPaused { get; }

    /// <summary>The layers on which finished units live.</summary>
    LayerMask UnitLayerMask { get; }

    AudioClipWrapper? SelectedSound { get; }

    AudioClipWrapper? UnitSelectedSound { get; }

    /// <summary>Without a unit it stops. An unfinished factory takes no order.</summary>
    void StartBuildingUnit(IBuildableWrapper<IUnit>? unit);

    void StopBuildingUnit();

    void PauseBuildingUnit();

    void ResumeBuildingUnit();
}
