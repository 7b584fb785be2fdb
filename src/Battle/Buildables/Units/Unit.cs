using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Buildables.Units;

/// <summary>A ship or an aircraft.</summary>
public interface IUnit : IBuildable
{
    UnitCategory Category { get; }

    /// <summary>Where the unit's construction gets its drones.</summary>
    IDroneConsumerProvider DroneConsumerProvider { set; }

    Direction FacingDirection { get; }

    float MaxVelocityInMPerS { get; }

    bool IsUltra { get; }

    /// <summary>The variant by its place in the catalogue, or -1.</summary>
    int VariantIndex { get; set; }

    /// <summary>How much higher than usual the unit appears, in metres.</summary>
    float YSpawnOffset { get; }

    void AddBuildRateBoostProviders(ObservableCollection<IBoostProvider> boostProviders);

    void AddHealthBoostProviders(ObservableCollection<IBoostProvider> boostProviders);

    void OverwriteComparableItem(string name, string description);

    void ApplyVariantStats(StatVariant statVariant);
}

/// <summary>Where something faces. Cruisers and units only face left or right.</summary>
public enum Direction
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}

/// <summary>What a designer sets for every ship and aircraft.</summary>
public record UnitSettings : BuildableSettings
{
    /// <summary>Metres a second.</summary>
    public required float MaxVelocityInMPerS { get; init; }
}

/// <summary>
/// What a factory makes: a ship or an aircraft. Units are used again, by either side, so a life must leave nothing behind.
/// </summary>
public abstract class Unit(UnitSettings settings) : Buildable<BuildableActivationArgs>(settings), IUnit, IRemovable
{
    private VolumeAwareAudioSource? _engineAudioSource;

    /// <summary>Hums as long as the finished unit lives.</summary>
    public SoundSource? EngineSound { get; set; }

    public abstract UnitCategory Category { get; }

    public virtual bool IsUltra => false;

    public virtual float YSpawnOffset => 0;

    public float MaxVelocityInMPerS { get; private set; } = settings.MaxVelocityInMPerS;

    public override Vector2 Velocity => Body.Velocity;

    public Direction FacingDirection
    {
        get;
        protected set
        {
            field = value;
            OnDirectionChange();
        }
    }

    IDroneConsumerProvider IUnit.DroneConsumerProvider
    {
        set => DroneConsumerProvider = value;
    }

    protected Body Body { get; private set; } = null!;

    /// <summary>What was never finished just vanishes.</summary>
    protected virtual bool ShouldShowDeathEffects => BuildableState == BuildableState.Completed;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        Body = SceneObject.GetRequiredComponent<Body>();
    }

    public override void Initialise(IBattleSelection uiManager)
    {
        base.Initialise(uiManager);
        if (EngineSound is not null)
        {
            _engineAudioSource = new EffectVolumeAudioSource(
                new AudioSourceIW(EngineSound), FactoryProvider.SettingsManager, VolumeChannel.Ambient);
        }
    }

    /// <summary>Begins a life where the unit has been placed before.</summary>
    public override void Activate(BuildableActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        BecomeVariant(activationArgs.VariantIndex
            ?? CruiserSpecificFactories.VariantChooser.ChooseUnitVariant(PrefabName, activationArgs.FactoryVariantType));
    }

    public override void Activate(ICruiser parentCruiser, ICruiser enemyCruiser, CruiserSpecificFactories cruiserSpecificFactories)
    {
        base.Activate(parentCruiser, enemyCruiser, cruiserSpecificFactories);

        FacingDirection = parentCruiser.Direction;
        HealthBar.SceneObject.IsActive = true;
        Body.IsKinematic = true;
        Body.GravityScale = 0;
        Body.Velocity = Vector2.Zero;
        Body.AngularVelocity = 0;
    }

    public void AddBuildRateBoostProviders(ObservableCollection<IBoostProvider> boostProviders) =>
        BuildRateBoostableGroup.AddBoostProvidersList(boostProviders);

    public void AddHealthBoostProviders(ObservableCollection<IBoostProvider> boostProviders) =>
        HealthBoostableGroup.AddBoostProvidersList(boostProviders);

    public override void ApplyVariantStats(StatVariant statVariant)
    {
        base.ApplyVariantStats(statVariant);
        if (statVariant.UnitVelocityMultiplier > 0 && FactoryProvider.Rules.VariantsChangeSpeed)
            MaxVelocityInMPerS *= statVariant.UnitVelocityMultiplier;
    }

    /// <summary>Takes the unit out of the battle as if it had never been there: nobody has destroyed it.</summary>
    public void RemoveFromScene()
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;

        Withdraw();
        Deactivate();
    }

    protected override void OnStep()
    {
        if (!IsDestroyed)
            OnFixedUpdate();
    }

    /// <summary>Runs in each physics step in which the unit has health.</summary>
    protected virtual void OnFixedUpdate() { }

    protected virtual void OnDirectionChange() => Rotation = Rotation with
    {
        IsMirrored = FacingDirection switch
        {
            Direction.Left => true,
            Direction.Right => false,
            _ => throw new InvalidOperationException($"A unit can't face {FacingDirection}."),
        },
    };

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        MaxVelocityInMPerS = settings.MaxVelocityInMPerS;
    }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        _engineAudioSource?.Play(isSpatial: true, loop: true);
    }

    protected override void InternalDestroy()
    {
        if (ShouldShowDeathEffects)
            ShowDeathEffects();
        else
            base.InternalDestroy();
    }

    /// <summary>Shows how a finished unit goes down, and deactivates it when that is over.</summary>
    protected abstract void ShowDeathEffects();

    protected override void EndLife()
    {
        base.EndLife();
        _engineAudioSource?.Stop();
    }

    /// <summary>Drones build units and never repair them.</summary>
    protected override bool CanRepairCommandExecute() => false;

    protected override void OnSingleClick() => UIManager?.ShowUnitDetails(this);

    /// <summary>An enemy boss can be made the target; other units can't.</summary>
    protected override void OnDoubleClick()
    {
        if (Faction != FactoryProvider.Role.OwnFaction)
            FactoryProvider.Orders.ToggleTarget(this);
    }

    protected override void OnGone() => _engineAudioSource?.DisposeManagedState();
}

/// <summary>Says whose construction has begun.</summary>
public sealed class UnitStartedEventArgs(IUnit startedUnit) : EventArgs
{
    public IUnit StartedUnit { get; } = startedUnit;
}

/// <summary>Says which unit is ready.</summary>
public sealed class UnitCompletedEventArgs(IUnit completedUnit) : EventArgs
{
    public IUnit CompletedUnit { get; } = completedUnit;
}

/// <summary>Says which unit has been lost.</summary>
public sealed class UnitDestroyedEventArgs(IUnit destroyedUnit) : EventArgs
{
    public IUnit DestroyedUnit { get; } = destroyedUnit;
}

/// <summary>The template object around a unit.</summary>
public sealed class UnitWrapper : BuildableWrapper<IUnit>;
