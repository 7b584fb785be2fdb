using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Movement;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables.Buildings.Turrets;

/// <summary>
/// Makes one weapon of the barrels on its object and below: they get the same target, which a
/// <see cref="TargetProcessorWrapper"/> there chooses. Kinds of weapon differ in how their barrels aim.
/// </summary>
public abstract class BarrelWrapper : SceneComponent, ITargetConsumer, IManagedDisposable
{
    private List<BarrelController> _barrels = [];
    private TargetProcessorWrapper? _targetProcessorWrapper;
    private ITargetProcessor? _targetProcessor;

    /// <summary>How far down the barrels can turn; below 0 is under the horizon.</summary>
    public float MinAngleInDegrees { get; set; } = -30;

    public float MaxAngleInDegrees { get; set; } = 90;

    public IDamageCapability DamageCapability => _barrels.Count == 1
        ? _barrels[0].DamageCapability
        : new DamageCapability([.. _barrels.Select(barrel => barrel.DamageCapability)]);

    public float RangeInM => _barrels.Max(barrel => barrel.TurretStats.RangeInM);

    public Vector2 Position => Transform.Position2D;

    public IReadOnlyList<SpriteRenderer> Renderers { get; private set; } = [];

    public ITarget? Target
    {
        set
        {
            foreach (BarrelController barrel in _barrels)
                barrel.Target = value;
        }
    }

    protected IReadOnlyList<BarrelController> Barrels => _barrels;

    protected float MinRangeInM => _barrels.Max(barrel => barrel.TurretStats.MinRangeInM);

    /// <summary>Prepares the weapon once, on the template and on every copy.</summary>
    public void StaticInitialise()
    {
        _barrels = SceneObject.GetComponentsInChildren<BarrelController>(includeInactive: true);
        if (_barrels.Count == 0)
            throw new InvalidOperationException($"{SceneObject.Path} has no barrels.");

        foreach (BarrelController barrel in _barrels)
            barrel.StaticInitialise();
        Renderers = [.. _barrels.SelectMany(barrel => barrel.Renderers)];
    }

    public void ApplyVariantStats(IBuilding owner) => ApplyVariantStats(owner.VariantIndex);

    public void ApplyVariantStats(IUnit owner) => ApplyVariantStats(owner.VariantIndex);

    /// <summary>Arms the weapon when its owner is complete.</summary>
    public void Initialise(
        IBuildable parent,
        CruiserSpecificFactories cruiserSpecificFactories,
        ObservableCollection<IBoostProvider>? localBoostProviders = null,
        IReadOnlyList<ObservableCollection<IBoostProvider>>? globalFireRateBoostProviders = null)
    {
        ICruiser enemyCruiser = parent.EnemyCruiser
            ?? throw new ArgumentException($"{parent} has no enemy.", nameof(parent));
        IUpdater updater = FactoryProvider.UpdaterProvider.BarrelControllerUpdater;
        IReadOnlyList<TargetType> attackCapabilities = DamageCapability.AttackCapabilities;
        FactionAndTargetTypeFilter targetFilter = new(enemyCruiser.Faction, attackCapabilities);

        // Perks can make shells lighter, and the aim has to know.
        foreach (BarrelController barrel in _barrels)
            barrel.ApplyPerks(cruiserSpecificFactories.Perks, parent);
        IAngleCalculator angleCalculator = CreateAngleCalculator();

        foreach (BarrelController barrel in _barrels)
        {
            BarrelControllerArgs args = new(
                updater,
                targetFilter,
                CreateTargetPositionPredictor(),
                angleCalculator,
                CreateAccuracyAdjuster(angleCalculator, barrel),
                CreateRotationMovementController(barrel, updater),
                CreatePositionValidator(),
                CreateAngleLimiter(),
                cruiserSpecificFactories,
                parent,
                localBoostProviders ?? [],
                globalFireRateBoostProviders ?? [],
                enemyCruiser);
            barrel.InitialiseAsync(args).Forget($"Arming {barrel}");
        }

        _targetProcessorWrapper = SceneObject.GetRequiredComponentInChildren<TargetProcessorWrapper>();
        _targetProcessor = _targetProcessorWrapper.CreateTargetProcessor(new TargetProcessorArgs(
            cruiserSpecificFactories.Targets,
            FactoryProvider.Targets,
            enemyCruiser.Faction,
            attackCapabilities,
            RangeInM,
            MinRangeInM,
            parent)
        {
            IsInReach = IsInReach,
        });
        _targetProcessor.AddTargetConsumer(this);
    }

    public void DisposeManagedState()
    {
        Target = null;
        _targetProcessor?.RemoveTargetConsumer(this);
        _targetProcessor = null;
        _targetProcessorWrapper?.DisposeManagedState();
        _targetProcessorWrapper = null;

        foreach (BarrelController barrel in _barrels)
            barrel.CleanUp();
    }

    protected abstract IAngleCalculator CreateAngleCalculator();

    protected virtual ITargetPositionPredictor CreateTargetPositionPredictor() => new DummyTargetPositionPredictor();

    protected virtual IAccuracyAdjuster CreateAccuracyAdjuster(IAngleCalculator angleCalculator, BarrelController barrel) =>
        ExactAccuracy.Instance;

    protected virtual IRotationMovementController CreateRotationMovementController(
        BarrelController barrel, IUpdater updater) =>
        new RotationMovementController(
            new TransformIW(barrel.Transform), updater, barrel.TurretStats.TurretRotateSpeedInDegrees);

    protected virtual FacingMinRangePositionValidator CreatePositionValidator() => new(minRangeInM: 0, isDummy: true);

    protected virtual AngleLimiter CreateAngleLimiter() => new(MinAngleInDegrees, MaxAngleInDegrees);

    /// <summary>What only the foremost barrel reaches would keep the others silent.</summary>
    private bool IsInReach(ITarget target)
    {
        if (!TargetHitRules.IsWorthAShot(target))
            return false;

        foreach (BarrelController barrel in _barrels)
        {
            if (!barrel.CanHit(target))
                return false;
        }

        return true;
    }

    private void ApplyVariantStats(int variantIndex)
    {
        foreach (BarrelController barrel in _barrels)
            barrel.ApplyVariantStats(variantIndex);
    }
}

/// <summary>Aims straight at the target: for beams, and for missiles that find their way.</summary>
public class DirectFireBarrelWrapper : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() => new AngleCalculator();
}

/// <summary>Aims straight at where a moving target will be: for guns whose shells hardly fall.</summary>
public sealed class LeadingDirectFireBarrelWrapper : DirectFireBarrelWrapper
{
    protected override ITargetPositionPredictor CreateTargetPositionPredictor() => new LinearTargetPositionPredictor();
}

/// <summary>Fires straight at the target from barrels that nobody sees and that therefore needn't turn.</summary>
public sealed class InvisibleDirectFireBarrelWrapper : DirectFireBarrelWrapper
{
    protected override IRotationMovementController CreateRotationMovementController(
        BarrelController barrel, IUpdater updater) =>
        new DummyRotationMovementController(isOnTarget: true);
}

/// <summary>Aims high enough for shells that fall on their way. For targets that lie still.</summary>
public class GravityAffectedBarrelWrapper : BarrelWrapper
{
    private static readonly Vector2 ScatterMargins = new(0.75f, 0);

    /// <summary>Whether shells take the short way, and not the one high over everything.</summary>
    public bool UseLowerArc { get; init; } = true;

    protected override IAngleCalculator CreateAngleCalculator() =>
        new GravityAffectedAngleCalculator(Barrels[0].ProjectileStats, useLargerAngle: !UseLowerArc);

    protected override IAccuracyAdjuster CreateAccuracyAdjuster(IAngleCalculator angleCalculator, BarrelController barrel) =>
        barrel.TurretStats.Accuracy < Constants.MAX_ACCURACY
            ? new AccuracyAdjuster(ScatterMargins, angleCalculator, barrel)
            : base.CreateAccuracyAdjuster(angleCalculator, barrel);
}

/// <summary>Drops shells onto where a moving target will be, but not right beside itself.</summary>
public sealed class MortarFireBarrelWrapper : GravityAffectedBarrelWrapper
{
    protected override ITargetPositionPredictor CreateTargetPositionPredictor() =>
        new MortarTargetPositionPredictor(Barrels[0].ProjectileStats.GravityScale);

    protected override FacingMinRangePositionValidator CreatePositionValidator() => new(MinRangeInM, isDummy: false);
}

/// <summary>Raises its barrels to one angle, wherever the target is.</summary>
public abstract class StaticBarrelWrapper(float desiredAngleInDegrees) : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() => new StaticAngleCalculator(desiredAngleInDegrees);
}

/// <summary>Launches missiles steeply.</summary>
public sealed class MissileLauncherBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 80);

/// <summary>Launches rockets at a slant.</summary>
public sealed class RocketLauncherBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 60);

/// <summary>Launches straight upwards.</summary>
public sealed class VLSBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 90);

/// <summary>Fires from barrels that stay as the template has them.</summary>
public sealed class StationaryBarrelWrapper : BarrelWrapper
{
    protected override IAngleCalculator CreateAngleCalculator() =>
        new StaticAngleCalculator(Barrels[0].BarrelAngleInDegrees);

    protected override IRotationMovementController CreateRotationMovementController(
        BarrelController barrel, IUpdater updater) =>
        new DummyRotationMovementController(isOnTarget: true);

    protected override AngleLimiter CreateAngleLimiter() => new(-180, 180);
}
