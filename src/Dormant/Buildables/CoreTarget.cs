using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables;

/// <summary>A cruiser as seen through its weak spot. But for damage, the cruiser answers everything.</summary>
public sealed class CoreTarget : ITarget, IDestroyable
{
    private readonly ICruiser _cruiser;
    private readonly float _additionalDamage;
    private readonly float _damageMultiplier;

    public CoreTarget(ICruiser cruiser, float additionalDamage, float damageMultiplier)
    {
        _cruiser = cruiser;
        _additionalDamage = Math.Max(additionalDamage, 0);
        _damageMultiplier = damageMultiplier;
        _cruiser.Destroyed += (_, _) => Destroyed?.Invoke(this, new DestroyedEventArgs(this));
    }

    public event EventHandler<DamagedEventArgs>? Damaged
    {
        add => _cruiser.Damaged += value;
        remove => _cruiser.Damaged -= value;
    }

    public event EventHandler? HealthChanged
    {
        add => _cruiser.HealthChanged += value;
        remove => _cruiser.HealthChanged -= value;
    }

    /// <summary>Names the weak spot, as that is what was aimed at.</summary>
    public event EventHandler<DestroyedEventArgs>? Destroyed;

    public bool IsGone => !_cruiser.Exists();

    public bool IsDestroyed => _cruiser.IsDestroyed;

    public float Health => _cruiser.Health;

    public float MaxHealth => _cruiser.MaxHealth;

    public SceneObject StageObject => _cruiser.StageObject;

    public ITarget? LastDamagedSource => _cruiser.LastDamagedSource;

    public float HealthGainPerDroneS => _cruiser.HealthGainPerDroneS;

    public RepairCommand RepairCommand => _cruiser.RepairCommand;

    public Vector2 DroneAreaSize => _cruiser.DroneAreaSize;

    public Vector2 DroneAreaPosition => _cruiser.DroneAreaPosition;

    public Faction Faction => _cruiser.Faction;

    public TargetType TargetType => _cruiser.TargetType;

    public Vector2 Velocity => _cruiser.Velocity;

    public IReadOnlyList<TargetType> AttackCapabilities => _cruiser.AttackCapabilities;

    public TargetValue TargetValue => _cruiser.TargetValue;

    public Colour Color { set => _cruiser.Color = value; }

    public bool IsInScene => _cruiser.IsInScene;

    public Vector2 Size => _cruiser.Size;

    public ITransform Transform => _cruiser.Transform;

    public Vector2 Position { get => _cruiser.Position; set => _cruiser.Position = value; }

    public Rotation Rotation { get => _cruiser.Rotation; set => _cruiser.Rotation = value; }

    public int Life => _cruiser.Life;

    public bool IsShield => false;

    public bool IsBuildingImmune => false;

    public void TakeDamage(float damageAmount, ITarget? damageSource, bool ignoreImmuneStatus = false, bool isAoeDamage = false)
    {
        if (!IsDestroyed)
            _cruiser.TakeDamage(_damageMultiplier * (damageAmount + _additionalDamage), damageSource, ignoreImmuneStatus, isAoeDamage);
    }

    public void Destroy() => _cruiser.Destroy();

    public void SetBuildingImmunity(bool isImmune) { }

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        _cruiser.CreateHighlightArgs(highlightArgsFactory);
}

/// <summary>A weak spot: the shape of its object passes hits on to the cruiser above it, and makes them worse.</summary>
/// <param name="additionalDamage">Comes on top of each hit. Below 0 it has no effect.</param>
/// <param name="damageMultiplier">Multiplies the sum.</param>
public sealed class Core(float additionalDamage = 0, float damageMultiplier = 1) : SceneComponent, ITargetProxy
{
    public ITarget Target => field ??= new CoreTarget(
        SceneObject.GetComponentInParents<ICruiser>(includeInactive: true)
            ?? throw new InvalidOperationException($"{SceneObject.Path} belongs to no cruiser."),
        additionalDamage,
        damageMultiplier);
}
