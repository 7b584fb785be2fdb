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

    // The run's own time is the clock's, less this.
    private double _lag;
    private double _pausedAt;

    public TimeBase TimeBase { get; private set; }

    public bool IsPaused { get; private set; }

    public readonly bool IsEmitting => Now < _emitsUntil;

    public readonly bool IsAlive => Now < _livesUntil;

    /// <summary>Without end while it loops or is paused.</summary>
    public readonly double SecondsLeft => IsPaused && IsAlive ? double.PositiveInfinity : _livesUntil - Now;

    private readonly double Now => IsPaused ? _pausedAt : GameHost.Current.Clock.Seconds(TimeBase) - _lag;

    public void Begin(ParticleSettings settings)
    {
        UseTimeBaseOf(settings);
        _earlierParticlesLiveUntil = _livesUntil;
        _beganAt = Now;
        Plan(settings);
    }

    /// <summary>The particles that are there keep the lifetime of the former settings.</summary>
    public void Change(ParticleSettings former, ParticleSettings settings)
    {
        UseTimeBaseOf(settings);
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
        UseTimeBaseOf(settings);
        _earlierParticlesLiveUntil = Math.Max(_earlierParticlesLiveUntil, Now + seconds);
        _livesUntil = Math.Max(_livesUntil, _earlierParticlesLiveUntil);
    }

    public void ForgetParticles(ParticleSettings settings)
    {
        _earlierParticlesLiveUntil = Never;
        EmitUntil(IsEmitting ? _emitsUntil : Never, settings);
    }

    public void Pause() => (_pausedAt, IsPaused) = (Now, true);

    public void Resume()
    {
        if (IsPaused)
            (_lag, IsPaused) = (GameHost.Current.Clock.Seconds(TimeBase) - _pausedAt, false);
    }

    private void Plan(ParticleSettings settings) => EmitUntil(
        settings.IsLooping ? double.PositiveInfinity : Math.Max(Now, _beganAt + Math.Max(settings.DurationInS, LeastDurationInS)),
        settings);

    private void EmitUntil(double moment, ParticleSettings settings)
    {
        _emitsUntil = moment;
        _livesUntil = Math.Max(_earlierParticlesLiveUntil, moment + settings.LifetimeInS.Max);
    }

    private void UseTimeBaseOf(ParticleSettings settings)
    {
        TimeBase timeBase = settings.IsUnscaled ? TimeBase.Real : TimeBase.Game;
        if (timeBase == TimeBase)
            return;
        Clock clock = GameHost.Current.Clock;
        _lag += clock.Seconds(timeBase) - clock.Seconds(TimeBase);
        TimeBase = timeBase;
    }
}
