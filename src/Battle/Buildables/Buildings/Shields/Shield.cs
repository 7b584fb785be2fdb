using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>What a designer sets for a shield.</summary>
public sealed record ShieldSettings
{
    public required float MaxHealth { get; init; }

    /// <summary>Of a round shield. A sector is as big as its shape.</summary>
    public float RadiusInM { get; init; }

    /// <summary>How long a broken shield stays down.</summary>
    public required float RechargeDelayInS { get; init; }

    /// <summary>The health that it regains in a second.</summary>
    public required float RechargeRatePerS { get; init; }
}

/// <summary>A shield's numbers as they are now. Boosts speed up its recharge.</summary>
public sealed class ShieldStats(ShieldSettings settings) : IBoostable
{
    private const float SmallestScale = 0.01f;

    public float BoostMultiplier { get; set; } = 1;

    public float ShieldRechargeDelayModifier { get; private set; }

    public float ShieldRechargeRateModifier { get; private set; }

    /// <summary>The size beside that of the template.</summary>
    public float Scale { get; private set; } = 1;

    public float ShieldRadiusInM => Scale * settings.RadiusInM;

    public float ShieldRechargeDelayInS => settings.RechargeDelayInS + ShieldRechargeDelayModifier;

    public float ShieldRechargeRatePerS => BoostMultiplier * (settings.RechargeRatePerS + ShieldRechargeRateModifier);

    public void ApplyVariantStats(StatVariant variant)
    {
        ShieldRechargeDelayModifier += variant.ShieldRechargeDelay;
        ShieldRechargeRateModifier += variant.ShieldRechargeRate;
        Scale = variant.ShieldSizeMultiplier == 0 ? 1 : Math.Max(variant.ShieldSizeMultiplier, SmallestScale);
    }
}

/// <summary>
/// A target that takes the shots meant for others; while it is up, the buildings under it are immune. When it breaks it
/// is reported as destroyed, but it stays, and comes back after a delay.
/// </summary>
public abstract class Shield : Target
{
    private const float DamageSoundGapInS = 0.5f;
    private const int StepsBetweenRefreshes = 100;
    private const int OverlapBufferSize = 256;

    /// <summary>However big the shield is. Further out it only stops what flies into it.</summary>
    private const float ImmunityRadiusInM = 5;

    private static readonly Shape[] OverlapBuffer = new Shape[OverlapBufferSize];

    private readonly ShieldSettings _settings;
    private readonly List<ITarget> _protectedBuildings = [];
    private readonly Debouncer _takeDamageSoundDebouncer = new(Time.TimeSinceGameStartProvider, DamageSoundGapInS);
    private readonly Action _playDamageSound;

    private ShieldStats _stats;
    private float _timeSinceDepletionInS;
    private int _stepsSinceRefresh;

    protected Shield(ShieldSettings settings) : base(settings.MaxHealth)
    {
        _settings = settings;
        _stats = new ShieldStats(settings);
        _playDamageSound = () => PlaySound(SoundKeys.Shields.HitWhileActive);
    }

    /// <summary>What is seen of it while it is up.</summary>
    public SceneObject? Visuals { get; init; }

    /// <summary>It hangs below the shield's own object and moves with it.</summary>
    public HealthBarController? HealthBar { get; init; }

    /// <summary>Every life has new ones.</summary>
    public ShieldStats Stats => _stats;

    public override bool IsShield => true;

    /// <summary>What shots hit. It lies on the shield's own object.</summary>
    protected abstract Shape Collider { get; }

    /// <summary>The size beside that of the template.</summary>
    protected float Scale => _stats.Scale;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        HealthBar?.Initialise(this);
    }

    /// <summary>Takes on the variant of its carrier, if that is one.</summary>
    public void ApplyVariantStats(int variantIndex)
    {
        if (VariantCatalog.TryGetStats(variantIndex, out StatVariant? variant))
            ApplyVariantStats(variant);
    }

    public virtual void ApplyVariantStats(StatVariant variant)
    {
        const float Tolerance = 1e-6f;
        bool wasFull = Health >= MaxHealth * (1 - Tolerance);

        SetMaxHealth(Math.Max(1, MaxHealth + variant.ShieldHealth));
        HealthTracker.SetHealth(wasFull ? MaxHealth : Health);
        _stats.ApplyVariantStats(variant);
    }

    /// <summary>A broken shield comes back with its first health.</summary>
    public override void ShowHealth(float health)
    {
        if (!SceneObject.IsActive || Math.Min(health, MaxHealth) == Health)
            return;

        bool wasDown = IsDestroyed;
        HealthTracker.SetHealth(health);
        OnRecharged(wasDown);
    }

    public void MultiplyCapacity(float multiplier)
    {
        SetMaxHealth(MaxHealth * multiplier);
        HealthTracker.SetHealth(Health * multiplier);
    }

    /// <summary>Goes with its carrier.</summary>
    public void EndLife()
    {
        SceneObject.IsActive = false;
        Withdraw();
    }

    /// <summary>Begins a life: up, unharmed and with the template's numbers.</summary>
    protected void BeginLife(Faction faction)
    {
        Faction = faction;
        BeginNextLife();
        _stats = new ShieldStats(_settings);
        _timeSinceDepletionInS = float.PositiveInfinity;
        SetMaxHealth(_settings.MaxHealth);
        SetHealthToMax();
        Collider.IsEnabled = true;
        ShowShield(true);
    }

    protected override void OnStep()
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        if (Health < MaxHealth)
            Recharge();

        // Buildings come and go under it.
        _stepsSinceRefresh = (_stepsSinceRefresh + 1) % StepsBetweenRefreshes;
        if (_stepsSinceRefresh == 0 && Collider.IsEnabled)
            ProtectBuildings();
    }

    protected override void OnDisabled() => ReleaseBuildings();

    protected override void OnTakeDamage() => _takeDamageSoundDebouncer.Debounce(_playDamageSound);

    protected override void OnHealthGone()
    {
        Collider.IsEnabled = false;
        ReleaseBuildings();
        ShowShield(false);
        PlaySound(SoundKeys.Shields.FullyDepleted);
        InvokeDestroyedEvent();
        _timeSinceDepletionInS = 0;
    }

    /// <summary>Fills the buffer with the shapes that it may cover and says how many they are.</summary>
    protected virtual int FindShapesInArea(Span<Shape> found) =>
        GameHost.Current.Physics.OverlapCircle(Position, ImmunityRadiusInM, found, PhysicsLayers.Targets);

    protected virtual bool Covers(Shape shape) => Vector2.Distance(shape.Bounds.Centre, Position) <= ImmunityRadiusInM;

    private void ShowShield(bool isUp) => Visuals?.IsActive = isUp;

    private void PlaySound(SoundKey sound) => SoundPlayer.PlaySoundAsync(sound, Position).Forget("A shield's sound");

    private void SetMaxHealth(float maxHealth)
    {
        MaxHealth = maxHealth;
        HealthTracker.OverrideMaxHealth(maxHealth);
        HealthBar?.OverrideHealth();
    }

    private void Recharge()
    {
        _timeSinceDepletionInS += Time.DeltaTime;
        if (_timeSinceDepletionInS < Stats.ShieldRechargeDelayInS)
            return;

        bool wasDown = IsDestroyed;
        if (HealthTracker.AddHealth(Stats.ShieldRechargeRatePerS * Time.DeltaTime))
            OnRecharged(wasDown);
    }

    private void OnRecharged(bool wasDown)
    {
        if (wasDown)
        {
            Collider.IsEnabled = true;
            ProtectBuildings();
            ShowShield(true);
        }

        if (Health == MaxHealth)
            PlaySound(SoundKeys.Shields.FullyCharged);
    }

    private void ProtectBuildings()
    {
        ReleaseBuildings();

        int count = FindShapesInArea(OverlapBuffer);
        foreach (Shape shape in OverlapBuffer.AsSpan(0, count))
        {
            // A ship carries its shield right up to the enemy's bow.
            if (shape.SceneObject.GetComponent<ITargetProxy>()?.Target is IBuilding building
                && building.Faction == Faction && Covers(shape))
            {
                building.SetBuildingImmunity(true);
                _protectedBuildings.Add(building);
            }
        }

        Array.Clear(OverlapBuffer, 0, count);
    }

    private void ReleaseBuildings()
    {
        foreach (ITarget building in _protectedBuildings)
            building.SetBuildingImmunity(false);
        _protectedBuildings.Clear();
    }
}

/// <summary>A round shield.</summary>
public sealed class ShieldController(ShieldSettings settings) : Shield(settings)
{
    private const float HEALTH_BAR_Y_POSITION_MULTIPLIER = 1.2f;

    public required CircleShape CircleCollider { get; init; }

    public override TargetType TargetType => TargetType.Buildings;

    public override Vector2 Size => new(2 * Stats.ShieldRadiusInM);

    protected override Shape Collider => CircleCollider;

    public void Initialise(Faction faction)
    {
        BeginLife(faction);
        Resize();
    }

    public override void ApplyVariantStats(StatVariant variant)
    {
        base.ApplyVariantStats(variant);
        Resize();
    }

    private void Resize()
    {
        CircleCollider.Radius = Stats.ShieldRadiusInM;
        Visuals?.Transform.LocalScale = new Vector3(Scale);
        HealthBar?.Offset = new Vector2(0, Stats.ShieldRadiusInM * HEALTH_BAR_Y_POSITION_MULTIPLIER);
    }
}

/// <summary>A shield of any outline that stands before a building or a ship.</summary>
public class SectorShieldController(ShieldSettings settings) : Shield(settings)
{
    private TargetType _targetType = TargetType.Buildings;

    public required PolygonShape PolygonCollider { get; init; }

    public override TargetType TargetType => _targetType;

    public override Vector2 Size => PolygonCollider.Bounds.Size;

    protected override Shape Collider => PolygonCollider;

    /// <summary>Begins a life: up, unharmed and without boosts.</summary>
    /// <param name="targetType">That of its carrier.</param>
    public void Initialise(Faction faction, TargetType targetType)
    {
        _targetType = targetType;
        BeginLife(faction);
    }

    protected override int FindShapesInArea(Span<Shape> found) => FactoryProvider.Rules.SectorShieldsCoverCircle
        ? base.FindShapesInArea(found)
        : GameHost.Current.Physics.OverlapBox(PolygonCollider.Bounds, found, PhysicsLayers.Targets);

    protected override bool Covers(Shape shape) => !FactoryProvider.Rules.SectorShieldsCoverCircle || base.Covers(shape);
}
