using Ironwake.Buildables.Variants;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel that fires faster and faster.</summary>
public sealed record RampingFireTurretSettings : TurretSettings
{
    /// <summary>Shots a second at the end; it begins with <see cref="TurretSettings.FireRatePerS"/>.</summary>
    public float MaxFireRatePerS { get; init; } = 8;

    public float TimeToReachMaxInS { get; init; } = 90;

    public override TurretStats CreateStats() => new RampingFireTurretStats(this);

    public override TurretSettings With(StatVariant variant)
    {
        RampingFireTurretSettings changed = (RampingFireTurretSettings)base.With(variant);
        float maxFireRate = AtLeast(LeastRate, MaxFireRatePerS * variant.FireRateMultiplier);
        return changed with { MaxFireRatePerS = MathF.Max(changed.FireRatePerS, maxFireRate) };
    }
}

/// <summary>Fires faster and faster from the moment that the weapon goes into action.</summary>
public sealed class RampingFireTurretStats(RampingFireTurretSettings template) : TurretStats(template)
{
    private ITimeSinceGameStartProvider _time = TimeIW.Instance.TimeSinceGameStartProvider;
    private float? _rampStartInS;
    private float? _intervalInS;

    public override float FireRatePerS
    {
        get
        {
            RampingFireTurretSettings settings = (RampingFireTurretSettings)Settings;
            if (_rampStartInS is not { } start)
                return settings.FireRatePerS;

            float elapsed = MathF.Max(0, _time.TimeSinceGameStartInS - start);
            float progress = elapsed < settings.TimeToReachMaxInS ? elapsed / settings.TimeToReachMaxInS : 1;
            return float.Lerp(settings.FireRatePerS, settings.MaxFireRatePerS, progress);
        }
    }

    /// <summary>The wait that began with the last shot; it doesn't shrink while it lasts.</summary>
    public override float DurationInS => _intervalInS ?? 1 / FireRatePerS;

    /// <summary>Lets the ramp go by another clock than game time. Call it before the weapon goes into action.</summary>
    public void SetElapsedTimeProvider(ITimeSinceGameStartProvider time) => _time = time;

    public override void Initialise()
    {
        base.Initialise();
        _rampStartInS = null;
        _intervalInS = null;
    }

    public override void Begin() => _rampStartInS ??= _time.TimeSinceGameStartInS;

    public override void MoveToNextDuration() => _intervalInS = 1 / FireRatePerS;
}
