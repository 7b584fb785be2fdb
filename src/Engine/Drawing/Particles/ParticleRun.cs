namespace Ironwake.Engine.Drawing.Particles;

/// <summary>
/// When a system stops emitting and when its last particle must be gone. Both are moments on the host's clock, so a run
/// costs nothing while it lasts.
/// </summary>
internal struct ParticleRun()
{
    private const double Never = double.NegativeInfinity;

    // Even the shortest emission lasts through the frame in which it began.
    private const double LeastDurationInS = 0.001;

    private double _beganAt = Never;
    private double _emitsUntil = Never;
    private double _livesUntil = Never;

    // Without the emission that is under way.
    private double _earlierParticlesLiveUntil = Never;

    public TimeBase TimeBase { get; private set; }

    public readonly bool IsEmitting => Now < _emitsUntil;

    public readonly bool IsAlive => Now < _livesUntil;

    /// <summary>Without end while it loops.</summary>
    public readonly double SecondsLeft => _livesUntil - Now;

    private readonly double Now => GameHost.Current.Clock.Seconds(TimeBase);

    public void Begin(ParticleSettings settings)
    {
        TimeBase = settings.TimeBase;
        _earlierParticlesLiveUntil = _livesUntil;
        _beganAt = Now;
        Plan(settings);
    }

    /// <summary>The particles that are there keep the lifetime of the former settings.</summary>
    public void Change(ParticleSettings former, ParticleSettings settings)
    {
        if (!IsEmitting)
            return;
        _earlierParticlesLiveUntil = Math.Max(_earlierParticlesLiveUntil, Now + former.LifetimeInS.Max);
        Plan(settings);
    }

    public void StopEmitting(ParticleSettings settings)
    {
        double now = Now;
        if (now < _emitsUntil)
            EmitUntil(now, settings);
    }

    /// <summary>Counts particles that were emitted by hand.</summary>
    public void LiveFor(float seconds, ParticleSettings settings)
    {
        TimeBase = settings.TimeBase;
        _earlierParticlesLiveUntil = Math.Max(_earlierParticlesLiveUntil, Now + seconds);
        _livesUntil = Math.Max(_livesUntil, _earlierParticlesLiveUntil);
    }

    public void ForgetParticles(ParticleSettings settings)
    {
        _earlierParticlesLiveUntil = Never;
        EmitUntil(IsEmitting ? _emitsUntil : Never, settings);
    }

    private void Plan(ParticleSettings settings) => EmitUntil(
        settings.IsLooping ? double.PositiveInfinity : Math.Max(Now, _beganAt + Math.Max(settings.DurationInS, LeastDurationInS)),
        settings);

    private void EmitUntil(double moment, ParticleSettings settings)
    {
        _emitsUntil = moment;
        _livesUntil = Math.Max(_earlierParticlesLiveUntil, moment + settings.LifetimeInS.Max);
    }
}
