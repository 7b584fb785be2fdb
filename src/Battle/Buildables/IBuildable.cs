using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;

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

    /// <summary>Whether nothing can hurt it yet. Behind a shield it is safe too, but that can be shot down.</summary>
    bool IsImmuneUntilComplete { get; }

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

/// <summary>Something that screens show with picture, name and description.</summary>
public interface IComparableItem
{
    Sprite? Sprite { get; }

    string Description { get; }

    string Name { get; }
}

/// <summary>How far a buildable has come.</summary>
public enum BuildableState
{
    NotStarted = 0,
    InProgress = 1,
    Paused = 2,
    Completed = 3,
}

/// <summary>Says what has come further.</summary>
public sealed class BuildProgressEventArgs(IBuildable buildable) : EventArgs
{
    public IBuildable Buildable { get; } = buildable;
}

/// <summary>What a designer sets for everything that drones build.</summary>
public record BuildableSettings
{
    /// <summary>The name by which texts and build buttons know the kind.</summary>
    public required string KeyName { get; init; }

    public required float MaxHealth { get; init; }

    /// <summary>The drones that it takes to build it in time.</summary>
    public required int NumOfDronesRequired { get; init; }

    /// <summary>Seconds to build with the required drones at build speed 1.</summary>
    public required float BuildTimeInS { get; init; }

    /// <summary>The boosts of a whole cruiser that work on it.</summary>
    public IReadOnlyList<BoostType> BoostTypes { get; init; } = [];

    /// <summary>The announcement when it is complete.</summary>
    public CompletedSound CompletedSound { get; init; } = CompletedSound.None;
}

/// <summary>What a buildable is told when a life of it begins.</summary>
public class BuildableActivationArgs(
    ICruiser parentCruiser, ICruiser enemyCruiser, CruiserSpecificFactories cruiserSpecificFactories)
{
    public ICruiser ParentCruiser { get; } = parentCruiser;

    public ICruiser EnemyCruiser { get; } = enemyCruiser;

    public CruiserSpecificFactories CruiserSpecificFactories { get; } = cruiserSpecificFactories;

    /// <summary>The name key of the factory's variant, for a unit that such a factory builds.</summary>
    public string? FactoryVariantType { get; set; }

    /// <summary>The variant of a unit that is not left to its cruiser's choice.</summary>
    public int? VariantIndex { get; init; }
}
