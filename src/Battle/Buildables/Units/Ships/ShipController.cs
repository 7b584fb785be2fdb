using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Gauntlet;
using Ironwake.Movement;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>A unit that sails towards the enemy or lies still.</summary>
public interface IShip : IUnit, IBasicMover
{
    /// <summary>The distance at which the ship stops to fight its target.</summary>
    float OptimalArmamentRangeInM { get; }
}

/// <summary>What a designer sets for a ship.</summary>
public sealed record ShipSettings : UnitSettings
{
    public const float NotSet = -1;
    public const float UsualYSpawnOffset = -0.35f;

    /// <summary>The distance from its middle to the near end of its target at which it stops. Its guns must reach further.</summary>
    public float OptimalArmamentRangeInM { get; init; } = NotSet;

    /// <summary>Whether, without a target, it stops at that distance from the middle of the enemy cruiser.</summary>
    public bool KeepDistanceFromEnemyCruiser { get; init; }

    /// <summary>The wreck that it leaves.</summary>
    public ShipDeathType DeathType { get; init; }

    /// <summary>How high above the water its origin lies, in metres.</summary>
    public float YSpawnOffset { get; init; } = UsualYSpawnOffset;
}

/// <summary>
/// A naval unit. Once it is complete its weapons fight by themselves, and it sails towards the enemy unless its
/// <see cref="Movement.ShipMovementDecider"/> stops it.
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

/// <summary>A boat so small that the tutorial points at more than the boat itself.</summary>
public sealed class AttackBoatController(ShipSettings settings) : ShipController(settings)
{
    protected override Vector2 MaskHighlightableSize => Size * new Vector2(1.5f, 2);

    /// <summary>Its place is at the waterline.</summary>
    protected override Vector2 MaskHighlightableCentre => Position + new Vector2(0, MaskHighlightableSize.Y / 2);
}

/// <summary>Sails through the battle without stopping for anything, and loses its treasure if it is sunk.</summary>
public sealed class TreasureShipController(ShipSettings settings) : ShipController(settings), IGauntletTreasureCarrier
{
    protected override bool UseShipBlocking => false;

    protected override void OnDestroyed()
    {
        GauntletTreasureDrop.SpawnCrateFrom(this);
        base.OnDestroyed();
    }
}
