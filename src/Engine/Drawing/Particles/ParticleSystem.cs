using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>
/// Emits and draws many small pictures: fire, smoke, sparks, spray. A run begins with <see cref="Play"/> and ends
/// when emission has ended and the longest lifetime has passed. That goes by the clock and not by the particles, so it
/// is the same in a host that nobody draws, where there are none. Deactivating the object ends a run at once, without
/// a report.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private const float Gravity = 9.81f;

    private readonly ParticleStore _particles = new();
    private readonly ParticleEmitter _emitter = new();
    private Vector2 _lastPosition;
    private float _noisePhase;
    private ParticleRun _run = new();
    private Alarm? _end;
    private ParticleSystem[]? _followers;
    private bool _hasEmissionToShow;

    public ParticleSystem(ParticleSettings settings)
    {
        IsInRun = false;
        Settings = settings;
    }

    /// <summary>Raised once a run, after emission has ended and all particles are gone, also those of followers.</summary>
    public event EventHandler? Stopped;

    /// <summary>Changes hold for the particles that are emitted from then on, and for the forces on all.</summary>
    public ParticleSettings Settings
    {
        get;
        set
        {
            ParticleSettings former = field;
            field = value;
            if (!IsInRun)
                return;
            _run.Change(former, value);
            _hasEmissionToShow = IsEmitting;
            AwaitEnd();
        }
    } = null!;

    /// <summary>The picture of a particle, if it is not one of the shared soft ones.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>
    /// Whether the nearest system above plays, stops and clears this one too. A follower reports nothing;
    /// the leader waits for it.
    /// </summary>
    public bool IsFollower
    {
        get;
        set
        {
            field = value;
            ForgetFollowersFrom(SceneObject);
            _end?.Cancel();
            if (IsInRun)
                AwaitEnd();
        }
    }

    /// <summary>Systems with the same seed and settings look the same. 0 gives each run another look.</summary>
    public uint RandomSeed { get; set; }

    public bool IsEmitting => IsInRun && _run.IsEmitting;

    /// <summary>True from the beginning of a run until its last particle must be gone.</summary>
    public bool IsAlive => IsInRun && _run.IsAlive;

    /// <summary>A matter of looks, by which the game must decide nothing.</summary>
    public int ParticleCount => _particles.Count;

    public override Rect Bounds
    {
        get
        {
            if (_particles.Count == 0)
                return Rect.FromCentre(Transform.Position2D, Vector2.Zero);

            // A turned picture reaches as far as its corners.
            float margin = _particles.LargestSize * (Settings.SizeOverLifetime?.Max ?? 1) * 0.71f
                + Settings.StretchInS * Settings.SpeedInMPerS.Max / 2;
            Rect area = _particles.Area;
            Rect widened = new(area.X - margin, area.Y - margin, area.Width + margin * 2, area.Height + margin * 2);
            return SpriteShape.Around(widened, ToWorld());
        }
    }

    /// <summary>True from the beginning of a run until its end has been reported. Most systems wait most of the time.</summary>
    private bool IsInRun
    {
        get => !IsResting;
        set => IsResting = IsBlank = !value;
    }

    private ParticleSystem[] Followers => _followers ??= [.. FindFollowers(SceneObject)];

    /// <summary>Begins a run. It does nothing while emitting or on an inactive object.</summary>
    public void Play()
    {
        LeadFollowers(static follower => follower.Play());
        if (!SceneObject.IsActiveInHierarchy || !IsEnabled || IsEmitting)
            return;

        BeginRun();
        AwaitEnd();
    }

    /// <summary>Ends emission. The particles that are there live on.</summary>
    public void Stop()
    {
        LeadFollowers(static follower => follower.Stop());
        if (!IsInRun)
            return;
        _hasEmissionToShow = false;
        _run.StopEmitting(Settings);
        AwaitEnd();
    }

    /// <summary>Removes all particles at once. Emission goes on.</summary>
    public void Clear()
    {
        LeadFollowers(static follower => follower.Clear());
        if (!IsInRun)
            return;
        _particles.Clear();
        _run.ForgetParticles(Settings);
        AwaitEnd();
    }

    /// <summary>Emits so many particles now, whether or not the system plays.</summary>
    public void Emit(int count)
    {
        if (count <= 0 || !SceneObject.IsActiveInHierarchy)
            return;
        LiveFor(Settings.LifetimeInS.Max);
        Emit(count, Transform.Position2D, Transform.Position2D, 0);
    }

    /// <summary>Emits one particle with values of its own.</summary>
    public void Emit(in ParticleStart start)
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        LiveFor(start.LifetimeInS);
        if (_particles.Count < Settings.MaxParticles)
            _particles.Add(start, 0, _emitter.NextPhase());
    }

    protected internal override void OnEnabled()
    {
        if (Settings.PlaysWhenEnabled)
            Play();
    }

    protected internal override void OnDisabled() => EndRun();

    protected internal override void OnGone() => EndRun();

    protected internal override void OnShow()
    {
        Clock clock = GameHost.Current.Clock;
        float seconds = Settings.IsUnscaled ? clock.UnscaledDeltaTime : clock.DeltaTime;
        if (seconds <= 0)
            return;

        if (_particles.Count > 0)
            _particles.Advance(seconds, FindForces(seconds));
        if (_hasEmissionToShow)
            EmitDue(seconds);
        else if (IsFollower && !IsAlive)
            EndRun();
    }

    protected internal override void Draw(DrawList list)
    {
        if (_particles.Count == 0)
            return;

        Matrix3x2 toWorld = ToWorld();
        float largestSize = _particles.LargestSize * new Vector2(toWorld.M21, toWorld.M22).Length();
        TextureRegion region = Sprite is null
            ? SoftShapes.Region(Settings.Picture)
            : Sprite.GetRegion(list.PixelsPerUnit * largestSize / MathF.Max(Sprite.Size.Y, 0.001f));
        float aspect = Sprite is null ? 1 : Sprite.Size.X / MathF.Max(Sprite.Size.Y, 0.001f);
        ParticlePainter.Draw(list, _particles, Settings, region, aspect, toWorld);
    }

    /// <summary>Makes the systems on an object and above it look for their followers anew.</summary>
    internal static void ForgetFollowersFrom(SceneObject? changed)
    {
        for (SceneObject? at = changed; at is not null; at = at.Parent)
            at.Particles?._followers = null;
    }

    internal override void OnAttached()
    {
        SceneObject.Particles = this;
        ForgetFollowersFrom(SceneObject);
    }

    private Matrix3x2 ToWorld() => Settings.IsInWorldSpace ? Matrix3x2.Identity : Transform.LocalToWorld;

    private void BeginRun()
    {
        IsInRun = true;
        _run.Begin(Settings);
        if (!GameHost.Current.IsDrawn)
            return;
        _hasEmissionToShow = true;
        _lastPosition = Transform.Position2D;
        _emitter.Begin(RandomSeed != 0 ? RandomSeed : ParticleRandom.NewSeed());
    }

    private void LiveFor(float seconds)
    {
        IsInRun = true;
        _run.LiveFor(seconds, Settings);
        AwaitEnd();
    }

    private void EndRun()
    {
        if (!IsInRun)
            return;
        IsInRun = false;
        _run = new ParticleRun();
        _end?.Cancel();
        _hasEmissionToShow = false;
        _particles.Clear();
    }

    private void EmitDue(float seconds)
    {
        Vector2 position = Transform.Position2D;
        int count = _emitter.Advance(Settings, seconds, Vector2.Distance(_lastPosition, position));
        Emit(count, _lastPosition, position, seconds);
        _lastPosition = position;
        _hasEmissionToShow = !_emitter.IsThrough(Settings);
    }

    /// <summary>Emits particles evenly along the object's way and the time that it took, so that fast ones leave no gaps.</summary>
    private void Emit(int count, Vector2 from, Vector2 to, float seconds)
    {
        count = Math.Min(count, Settings.MaxParticles - _particles.Count);
        if (count <= 0)
            return;

        Matrix3x2 toWorld = Transform.LocalToWorld;
        float scale = MathF.Max(MathF.Abs(Transform.Scale.X), MathF.Abs(Transform.Scale.Y));
        for (int i = 0; i < count; i++)
        {
            ParticleStart start = _emitter.Next(Settings);
            float shareLeft = 1 - (i + 1f) / count;
            if (Settings.IsInWorldSpace)
            {
                start = start with
                {
                    Position = Vector2.Transform(start.Position, toWorld) + (from - to) * shareLeft,
                    Velocity = Vector2.TransformNormal(start.Velocity, toWorld),
                    SizeInM = start.SizeInM * scale,
                };
            }

            _particles.Add(start, seconds * shareLeft, _emitter.NextPhase());
        }
    }

    private ParticleForces FindForces(float seconds)
    {
        _noisePhase = (_noisePhase + Settings.NoiseScrollPerS * MathF.Tau * seconds) % MathF.Tau;
        Vector2 up = Vector2.UnitY;
        if (!Settings.IsInWorldSpace && Transform.Rotation.Axes is var axes)
            up = new Vector2(axes.Right.Y, axes.Up.Y);
        return new ParticleForces(
            up * (-Gravity * Settings.GravityScale),
            up * Settings.VerticalVelocityInMPerS,
            Settings.Drag,
            Settings.NoiseInMPerS,
            Settings.NoiseFrequency * MathF.Tau,
            _noisePhase);
    }

    /// <summary>Sets the alarm for the end of the longest life, as far as it is known now.</summary>
    private void AwaitEnd()
    {
        if (IsFollower)
            return;

        // Nobody tells the leader when an endless follower is stopped, so from its own end on it looks in every frame.
        ParticleSystem last = FindLongestLived();
        double seconds = double.IsFinite(last._run.SecondsLeft) ? last._run.SecondsLeft : _run.SecondsLeft;
        (_end ??= new Alarm(GameHost.Current.Timers, ReportIfOver)).Set(seconds, last._run.TimeBase);
    }

    private void ReportIfOver()
    {
        if (FindLongestLived().IsAlive)
        {
            AwaitEnd();
            return;
        }

        EndRun();
        Stopped?.Invoke(this, EventArgs.Empty);
    }

    private void LeadFollowers(Action<ParticleSystem> order)
    {
        foreach (ParticleSystem follower in Followers)
        {
            if (!follower.IsGone)
                order(follower);
        }
    }

    /// <summary>This system, or the follower that outlives it longest.</summary>
    private ParticleSystem FindLongestLived()
    {
        ParticleSystem longest = this;
        foreach (ParticleSystem follower in Followers)
        {
            ParticleSystem other = follower.FindLongestLived();
            if (other.IsAlive && other._run.SecondsLeft > longest._run.SecondsLeft)
                longest = other;
        }

        return longest;
    }

    private static IEnumerable<ParticleSystem> FindFollowers(SceneObject above) => above.ChildList.SelectMany(child => child.Particles switch
    {
        null => FindFollowers(child),
        { IsFollower: true } follower => [follower],
        _ => [],
    });
}
