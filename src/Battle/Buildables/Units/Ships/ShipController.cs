using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.ProgressBars;
using Ironwake.Buildables.Variants;
using Ironwake.Effects.Movement;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>
/// A naval unit. Once it is complete its weapons fight by themselves, and it sails towards the enemy unless its
/// <see cref="Movement.Deciders.ShipMovementDecider"/> stops it.
/// </summary>
public partial class ShipController(ShipSettings settings) : Unit(settings), IShip
{
    private static readonly List<ShipController> _activeShips = [];

    private List<BarrelWrapper> _turrets = [];

    /// <summary>All ships in the battle, also those under construction.</summary>
    public static IReadOnlyList<ShipController> ActiveShips => _activeShips;

    public override UnitCategory Category => UnitCategory.Naval;
    public override TargetType TargetType => TargetType.Ships;
    public override float YSpawnOffset => settings.YSpawnOffset;
    public float OptimalArmamentRangeInM { get; private set; } = settings.OptimalArmamentRangeInM;

    private bool KeepDistanceFromEnemyCruiser => settings.KeepDistanceFromEnemyCruiser && FactoryProvider.Rules.ShipsKeepDistance;
    private IEnumerable<BarrelWrapper> ActiveTurrets => _turrets.Where(turret => turret.SceneObject.IsActiveInHierarchy);

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        FindMovementParts();

        _turrets = SceneObject.GetComponentsInChildren<BarrelWrapper>(includeInactive: true);
        foreach (BarrelWrapper turret in _turrets)
            turret.StaticInitialise();
        AddDamageStatsAgainst(TargetType.Aircraft);
        AddDamageStatsAgainst(TargetType.Ships);

        foreach (TargetProxy proxy in SceneObject.GetComponentsInChildren<TargetProxy>(includeInactive: true))
            proxy.Initialise(this);
    }

    public override void ApplyVariantStats(StatVariant statVariant)
    {
        base.ApplyVariantStats(statVariant);
        // With shorter guns it would lie still where they reach nothing.
        OptimalArmamentRangeInM *= MathF.Min(1, statVariant.RangeMultiplier);
    }

    /// <summary>Ends its fighting and its decisions for this life. It keeps its speed.</summary>
    public virtual void DisableMovement()
    {
        ReleaseMovement();
        foreach (BarrelWrapper turret in _turrets)
            turret.DisposeManagedState();
    }

    protected override void OnEnabled() => _activeShips.Add(this);

    protected override void OnDisabled() => _activeShips.Remove(this);

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        OptimalArmamentRangeInM = settings.OptimalArmamentRangeInM;
    }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        // Whoever heard of the completion may have sunk it already.
        if (IsDestroyed)
            return;

        // A weapon looks as far as its range says when it is armed.
        foreach (BarrelWrapper turret in _turrets)
            turret.ApplyVariantStats(this);
        foreach (ShipMovementEffect effect in _movementEffects)
            effect.Show();
        OnShipCompleted();
    }

    /// <summary>Arms the weapons and sets out.</summary>
    protected virtual void OnShipCompleted()
    {
        foreach (BarrelWrapper turret in ActiveTurrets)
            turret.Initialise(this, CruiserSpecificFactories);

        if (!FactoryProvider.Role.IsSimulating)
            return;

        if (UseShipBlocking)
            SetUpMovement();
        else
            StartMoving();
    }

    protected override void EndLife()
    {
        base.EndLife();
        DisableMovement();
    }

    protected override void ShowDeathEffects()
    {
        PrefabFactory.ShowShipDeath(settings.DeathType, new Vector3(Position, 0), Faction).Wreck?.Sprite = Sprite;
        Deactivate();
    }

    protected override void Deactivate()
    {
        StopMoving();
        foreach (ShipMovementEffect effect in _movementEffects)
            effect.ResetAndHide();
        base.Deactivate();
    }

    protected override IReadOnlyList<SpriteRenderer> GetInGameRenderers() =>
        [.. base.GetInGameRenderers().Union(ActiveTurrets.SelectMany(turret => turret.Renderers))];

    private void AddDamageStatsAgainst(TargetType targetType)
    {
        IDamageCapability[] weapons = [.. _turrets
            .Select(turret => turret.DamageCapability)
            .Where(weapon => weapon.AttackCapabilities.Contains(targetType))];
        if (weapons.Length > 0)
            AddDamageStats(new DamageCapability(weapons));
    }
}
