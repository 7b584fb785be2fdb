using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Sound;
using Ironwake.Movement;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Buildings;

/// <summary>A building whose hits fill the whole view.</summary>
public interface INukeLauncher : IBuilding;

/// <summary>Opens its silo when it is complete and launches its one nuke, which nothing but the enemy's cruiser stops.</summary>
public sealed class NukeLauncherController(BuildingSettings settings) : Building(settings), INukeLauncher, IProjectileSource
{
    private static readonly Vector2 NUKE_SPAWN_POSITION_ADJUSTMENT = new(0, -0.3f);

    private NukeController? _waitingNuke;

    /// <summary>Raised when the nuke stands in the silo.</summary>
    public event Action<ProjectileControllerBase>? Launched;

    public required SiloHalfController LeftSiloHalf { get; init; }

    public required SiloHalfController RightSiloHalf { get; init; }

    public required NukeSpinner Spinner { get; init; }

    public required NukeController NukeMissilePrefab { get; init; }

    public required ProjectileStats NukeStats { get; init; }

    public SoundClip? NukeImpactSound { get; init; }

    public override TargetValue TargetValue => TargetValue.High;

    public ProjectileType ProjectileType => ProjectileType.Nuke;

    public bool IsPrepared => true;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        AddDamageStats(new DamageCapability(NukeStats.Damage, [TargetType.Cruiser]));
    }

    public void ShowLaunch(ProjectileControllerBase projectile, Vector2 velocity) => PutInSilo(projectile);

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();

        Spinner.StopRotating();
        Spinner.Renderer.IsEnabled = false;
        if (FactoryProvider.Role.IsSimulating)
        {
            _waitingNuke = CreateNuke();
            LeftSiloHalf.ReachedDesiredAngle += OnSiloOpened;
        }

        LeftSiloHalf.Open();
        RightSiloHalf.Open();
    }

    /// <summary>A nuke that is on its way flies on. One that is still in the silo is lost with it.</summary>
    protected override void EndLife()
    {
        LeftSiloHalf.ReachedDesiredAngle -= OnSiloOpened;
        if (_waitingNuke.Exists())
            _waitingNuke.RemoveFromScene();
        _waitingNuke = null;
        base.EndLife();
    }

    private NukeController CreateNuke()
    {
        NukeController nuke = PrefabFactory.Copy(NukeMissilePrefab);
        nuke.Initialise();
        nuke.Deactivated += (_, _) => nuke.SceneObject.Destroy();
        PutInSilo(nuke);
        Launched?.Invoke(nuke);
        return nuke;
    }

    private void PutInSilo(ProjectileControllerBase nuke)
    {
        ProjectileStats stats = CruiserSpecificFactories.Perks is { } perks
            ? NukeStats.WithVariant(perks.GetWeaponChanges(this, ShotKind.Missile, NukeStats))
            : NukeStats;
        nuke.Activate(new ProjectileActivationArgs(
            new Vector3(Position + NUKE_SPAWN_POSITION_ADJUSTMENT, 0),
            stats,
            InitialVelocityInMPerS: Vector2.Zero,
            new CruiserFilter(EnemyCruiser!),
            Parent: this,
            NukeImpactSound,
            Target: EnemyCruiser));
        nuke.Transform.Right = Vector2.UnitY;
    }

    private void OnSiloOpened(object? sender, EventArgs e)
    {
        LeftSiloHalf.ReachedDesiredAngle -= OnSiloOpened;
        if (_waitingNuke.Exists())
            _waitingNuke.Launch();
        else
            Log.Warning("NukeLauncher: Cannot launch - nuke is null or destroyed");
        _waitingNuke = null;
    }
}

/// <summary>One half of a silo's cap, hinged at its object's place. It opens against the clock unless it is mirrored.</summary>
public sealed class SiloHalfController : RotatingController
{
    private const float SILO_HALVES_ROTATE_SPEED_IN_DEGREES_PER_S = 15;
    private const float SILO_TARGET_ANGLE_IN_DEGREES = 45;

    public void Open()
    {
        Initialise(SILO_HALVES_ROTATE_SPEED_IN_DEGREES_PER_S, SILO_TARGET_ANGLE_IN_DEGREES);
        StartRotating();
    }
}

/// <summary>The likeness of the nuke that stands in the silo until the real one is there.</summary>
public sealed class NukeSpinner : SceneComponent
{
    private ConstantRotationController? _rotationController;

    public SpriteRenderer Renderer => SceneObject.GetRequiredComponent<SpriteRenderer>();

    public float RotateSpeedInDegreesPerS { get; init; }

    public void StartRotating() => _rotationController = new ConstantRotationController(RotateSpeedInDegreesPerS, Transform);

    public void StopRotating() => _rotationController = null;

    protected override void OnStep() => _rotationController?.Rotate();
}
