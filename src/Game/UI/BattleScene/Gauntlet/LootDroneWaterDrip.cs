using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>Lets water drip from rectangles: a burst, and then a trickle that dies away. The drops fall within its own rectangle.</summary>
public sealed class LootDroneWaterDrip(LootDroneWaterDripSettings settings) : SceneComponent
{
    public const int MaxDrops = 48;

    private const int MaxSpawnsPerFrame = 8;
    private const float ReferenceStretchSpeed = 1100;
    private const float MaxThinning = 0.45f;
    private const float DropAspect = 0.62f;
    private const float FadeStartFraction = 0.62f;
    private const float FadeBand = 130;

    private static readonly Source Burst = new(Spread: 0.12f, LeastFallSpeed: 160, MostFallSpeed: 420);
    private static readonly Source Trickle = new(Spread: 0.18f, LeastFallSpeed: 40, MostFallSpeed: 160);
    private static readonly Colour DeepTint = Colour.FromHex("#b8e0ffc7");
    private static readonly Colour PaleTint = Colour.FromHex("#e6fafff2");

    private readonly List<Drop> _drops = [];
    private IReadOnlyList<RectTransform> _emitters = [];
    private float _elapsed;
    private float _spawnDebt;
    private int _nextEmitter;

    public void Begin(IReadOnlyList<RectTransform> emitters)
    {
        Clear();
        _emitters = emitters;
        foreach (RectTransform emitter in emitters)
        {
            for (int i = 0; i < settings.BurstPerPoint; i++)
                Spawn(emitter, Burst);
        }
    }

    /// <summary>What is falling already falls on.</summary>
    public void EndEmission() => _emitters = [];

    public void Clear()
    {
        EndEmission();
        (_elapsed, _spawnDebt, _nextEmitter) = (0, 0, 0);
        foreach (Drop drop in _drops)
            drop.IsAlive = false;
    }

    protected override void OnLateFrame()
    {
        float deltaTime = GameHost.Current.Clock.UnscaledDeltaTime;
        if (_emitters.Count > 0 && (_elapsed += deltaTime) < settings.DurationInS)
        {
            _spawnDebt += settings.Taper.Evaluate(_elapsed / settings.DurationInS) * deltaTime;
            for (int i = 0; i < MaxSpawnsPerFrame && _spawnDebt >= 1; i++, _spawnDebt--)
                Spawn(_emitters[_nextEmitter++ % _emitters.Count], Trickle);
        }

        foreach (Drop drop in _drops)
        {
            if (drop.IsAlive)
                Fall(drop, deltaTime);
        }
    }

    private void Spawn(RectTransform emitter, Source source)
    {
        if (Rent() is not { } drop)
            return;

        Rect area = emitter.Area;
        Vector2 edge = new(area.Centre.X + area.Width * LookRandom.Range(-source.Spread, source.Spread), area.Y);
        float size = LookRandom.Range(settings.MinDropSize, settings.MaxDropSize);
        float sideways = LookRandom.Range(50f, 160f) * (LookRandom.Range(0, 2) == 0 ? -1 : 1);
        drop.Image.RectTransform.Size = new Vector2(DropAspect * size, size);
        drop.Image.Transform.Position2D = Vector2.Transform(edge, emitter.Transform.LocalToWorld);
        drop.Velocity = new Vector2(sideways, -LookRandom.Range(source.LeastFallSpeed, source.MostFallSpeed));
        drop.Lifetime = LookRandom.Range(0.75f, 1.15f);
        drop.Tint = Colour.Lerp(DeepTint, PaleTint, LookRandom.Range(0f, 1f));
        drop.Age = 0;
        drop.IsAlive = true;
    }

    private Drop? Rent()
    {
        Drop? free = _drops.Find(static drop => !drop.IsAlive);
        if (free is null && _drops.Count < MaxDrops)
            _drops.Add(free = new Drop(SceneObject.AddChild("Drip").AddComponent(new Image { Sprite = settings.Sprite, TakesHits = false })));
        return free;
    }

    private void Fall(Drop drop, float deltaTime)
    {
        drop.Age += deltaTime;
        drop.Velocity -= new Vector2(0, settings.Gravity * deltaTime);
        float stretch = Math.Min(1, drop.Velocity.Length() / ReferenceStretchSpeed);

        Transform transform = drop.Image.Transform;
        transform.LocalPosition += new Vector3(drop.Velocity * deltaTime, 0);
        transform.LocalRotation = new Rotation(float.RadiansToDegrees(MathF.Atan2(drop.Velocity.X, -drop.Velocity.Y)), IsMirrored: false);
        transform.LocalScale = new Vector3(1 - MaxThinning * stretch, float.Lerp(1, settings.MaxStretch, stretch), 1);

        float lifeFade = (1 - drop.Age / drop.Lifetime) / (1 - FadeStartFraction);
        float edgeFade = (transform.LocalPosition.Y - SceneObject.RectTransform!.Area.Y) / FadeBand;
        float fade = Math.Min(lifeFade, edgeFade);
        drop.Image.Colour = drop.Tint.WithAlpha(drop.Tint.A * Math.Clamp(fade, 0, 1));
        drop.IsAlive = fade > 0;
    }

    /// <param name="Spread">From the middle of the lower edge, as a share of the width.</param>
    private sealed record Source(float Spread, float LeastFallSpeed, float MostFallSpeed);

    private sealed class Drop(Image image)
    {
        public Image Image { get; } = image;

        public Vector2 Velocity { get; set; }

        public Colour Tint { get; set; }

        public float Age { get; set; }

        public float Lifetime { get; set; }

        public bool IsAlive
        {
            get => Image.IsEnabled;
            set => Image.IsEnabled = value;
        }
    }
}

/// <summary>How water runs off what has come out of the sea. Lengths are units of the design.</summary>
public sealed record LootDroneWaterDripSettings
{
    /// <summary>Round at the top, pointed at the bottom.</summary>
    public required Sprite Sprite { get; init; }

    /// <summary>Drops a second, from the beginning of the trickle to its end.</summary>
    public Curve Taper { get; init; } =
        Curve.Smooth(new(0, 34, 0, -55), new(0.22f, 18, -40, -28), new(0.5f, 8, -22, -14), new(0.78f, 2.4f, -10, -6), new(1, 0.4f, -4, 0));

    /// <summary>Of the trickle.</summary>
    public float DurationInS { get; init; } = 0.9f;

    /// <summary>The drops that leave each thing at once, before the trickle.</summary>
    public int BurstPerPoint { get; init; } = 4;

    public float Gravity { get; init; } = 2400;

    /// <summary>How much longer a drop is at full speed.</summary>
    public float MaxStretch { get; init; } = 2.4f;

    public float MinDropSize { get; init; } = 16;

    public float MaxDropSize { get; init; } = 30;
}
