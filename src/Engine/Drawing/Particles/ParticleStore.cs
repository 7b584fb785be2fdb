using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>
/// The living particles of one system, oldest first. What changes each frame lies apart from what is fixed at the
/// start. The memory grows to what the system once needed and stays.
/// </summary>
internal sealed class ParticleStore
{
    private const int LeastCapacity = 16;

    private Vector2[] _positions = [];
    private Vector2[] _velocities = [];
    private float[] _ages = [];
    private ParticleTraits[] _traits = [];

    public int Count { get; private set; }

    public ReadOnlySpan<Vector2> Positions => _positions.AsSpan(0, Count);

    public ReadOnlySpan<Vector2> Velocities => _velocities.AsSpan(0, Count);

    public ReadOnlySpan<float> Ages => _ages.AsSpan(0, Count);

    public ReadOnlySpan<ParticleTraits> Traits => _traits.AsSpan(0, Count);

    /// <summary>The area of the particles' middles after the last move.</summary>
    public Rect Area { get; private set; }

    public float LargestSize { get; private set; }

    public void Clear() => Count = 0;

    /// <param name="age">How long ago the particle began.</param>
    public void Add(in ParticleStart start, float age, float phase)
    {
        if (Count == _ages.Length)
            Grow();

        Vector2 position = start.Position + start.Velocity * age;
        _positions[Count] = position;
        _velocities[Count] = start.Velocity;
        _ages[Count] = age;
        _traits[Count] = new ParticleTraits(
            1 / MathF.Max(start.LifetimeInS, 0.001f),
            start.SizeInM,
            float.DegreesToRadians(start.RotationInDegrees),
            float.DegreesToRadians(start.SpinInDegreesPerS),
            phase,
            start.Colour);

        LargestSize = Count == 0 ? start.SizeInM : MathF.Max(LargestSize, start.SizeInM);
        Rect place = new(position.X, position.Y, 0, 0);
        Area = Count == 0 ? place : Area.Union(place);
        Count++;
    }

    /// <summary>Ages and moves all particles and drops those whose time is over.</summary>
    public void Advance(float seconds, in ParticleForces forces)
    {
        Vector2 push = forces.Acceleration * seconds;
        float slowing = 1 / (1 + forces.Drag * seconds);
        float noise = forces.NoiseSpeed * seconds;
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            float age = _ages[i] + seconds;
            if (age * _traits[i].LifetimeShare >= 1)
                continue;

            Vector2 velocity = (_velocities[i] + push) * slowing;
            Vector2 position = _positions[i] + (velocity + forces.Drift) * seconds;
            if (noise != 0)
                position += Eddy(position, forces, _traits[i].Phase) * noise;

            _ages[kept] = age;
            _velocities[kept] = velocity;
            _positions[kept] = position;
            if (kept != i)
                _traits[kept] = _traits[i];
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
            kept++;
        }

        Count = kept;
        if (kept > 0)
            Area = Rect.FromCorners(min, max);
    }

    /// <summary>The flow at a place. It turns about itself and neither gathers nor scatters the particles.</summary>
    private static Vector2 Eddy(Vector2 position, in ParticleForces forces, float phase) => new(
        MathF.Sin(position.Y * forces.NoiseWaves + forces.NoisePhase + phase),
        MathF.Sin(position.X * forces.NoiseWaves - forces.NoisePhase + phase * 1.7f));

    private void Grow()
    {
        int capacity = Math.Max(LeastCapacity, Count * 2);
        Array.Resize(ref _positions, capacity);
        Array.Resize(ref _velocities, capacity);
        Array.Resize(ref _ages, capacity);
        Array.Resize(ref _traits, capacity);
    }
}
