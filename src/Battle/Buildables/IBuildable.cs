using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.ProgressBars;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.UI.Commands;

namespace Ironwake.Buildables;

/// <summary>A target that drones build.</summary>
public interface IBuildable : ITarget, IComparableItem, IClickableEmitter
{
    event EventHandler? StartedConstruction;

    event EventHandler? CompletedBuildable;

    event EventHandler<BuildProgressEventArgs>? BuildableProgress;

    event EventHandler<DroneNumChangedEventArgs>? DroneNumChanged;

    /// <summary>From 0 to 1.</summary>
    float BuildProgress { get; }

    BuildableState BuildableState { get; }

    int NumOfDronesRequired { get; set; }

    /// <summary>Seconds to build with the required drones at build speed 1.</summary>
    float BuildTimeInS { get; set; }

    /// <summary>The drones that work on it now, if any are asked for.</summary>
    IDroneConsumer? DroneConsumer { get; }

    Command ToggleDroneConsumerFocusCommand { get; }

    /// <summary>The whole work: build time times drones.</summary>
    float CostInDroneS { get; }

    IReadOnlyList<IDamageCapability> DamageCapabilities { get; }

    Boost.IBoostable BuildProgressBoostable { get; }

    Boost.IBoostable HealthBoostable { get; }

    bool IsInitialised { get; }

    ICruiser? ParentCruiser { get; }

    ICruiser? EnemyCruiser { get; }

    HealthBarController HealthBar { get; }

    /// <summary>The name of the template.</summary>
    string PrefabName { get; }

    /// <summary>The name by which texts and build buttons know the kind.</summary>
    string KeyName { get; set; }

    /// <summary>Prepares the object once, on the template and on every copy.</summary>
    void StaticInitialise(SceneObject parent, HealthBarController healthBar);

    /// <summary>Gives a copy what it needs of the battle; it stays hidden.</summary>
    void Initialise(IBattleSelection uiManager);

    void StartConstruction();

    /// <summary>Completes it at once and unharmed.</summary>
    void FinishConstruction();

    /// <summary>Takes a progress, from 0 to 1, that was made elsewhere. It completes nothing.</summary>
    void ShowBuildProgress(float buildProgress);

    /// <summary>Makes a placement cheaper or dearer. Call it before the construction starts.</summary>
    void ApplyDroneCostMultiplier(float multiplier);
}
