using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>
/// The living particles of one system, oldest first. Each <see cref="ParticleValue"/> has a row of its own, so that
/// the processor moves several particles at once. The memory grows to what the system once needed and stays.
/// </summary>
internal sealed class ParticleStore
{
    private const int LeastCapacity = 8;
    private const int RowCount = (int)ParticleValue.Phase + 1;

    private float[] _rows = [];
    private ParticleTraits[] _traits = [];

    // It is mostly the oldest that die, so the living wander through the rows instead of closing up to the front.
    private int _first;

    // A row ends with room for a whole vector, so that the last particles need no loop of their own.
    private int _rowLength;

    public int Count { get; private set; }

    public Span<ParticleTraits> Traits => _traits.AsSpan(_first, Count);

    /// <summary>The area of the particles' middles after the last move.</summary>
    public Rect Area { get; private set; }

    public float LargestSize { get; private set; }

    public Span<float> this[ParticleValue value] => _rows.AsSpan(StartOf(value), Count);

    public void Clear() => (_first, Count) = (0, 0);

    /// <param name="age">How long ago the particle began.</param>
    public void Add(in ParticleStart start, float age, float phase)
    {
        if (_first + Count == _traits.Length)
            MakeRoom();

        Vector2 position = start.Position + start.Velocity * age;
        LargestSize = Count == 0 ? start.SizeInM : MathF.Max(LargestSize, start.SizeInM);
        Rect place = new(position.X, position.Y, 0, 0);
        Area = Count == 0 ? place : Area.Union(place);

        Count++;
        this[ParticleValue.X][^1] = position.X;
        this[ParticleValue.Y][^1] = position.Y;
        this[ParticleValue.VelocityX][^1] = start.Velocity.X;
        this[ParticleValue.VelocityY][^1] = start.Velocity.Y;
        this[ParticleValue.Age][^1] = age;
        this[ParticleValue.LifetimeShare][^1] = 1 / MathF.Max(start.LifetimeInS, 0.001f);
        this[ParticleValue.Phase][^1] = phase;
        Traits[^1] = new ParticleTraits(
            start.SizeInM, float.DegreesToRadians(start.RotationInDegrees), float.DegreesToRadians(start.SpinInDegreesPerS), start.Colour);
    }

    /// <summary>Ages and moves all particles and drops those whose time is over.</summary>
    public void Advance(float seconds, in ParticleForces forces)
    {
        DropDead(lastDead: Age(seconds));
        if (Count > 0)
            Move(seconds, forces);
    }

    private int StartOf(ParticleValue value) => (int)value * _rowLength + _first;

    /// <summary>The row in whole vectors. The end of the last one belongs to no particle.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Span<Vector<float>> VectorsOf(ParticleValue value) =>
        MemoryMarshal.Cast<float, Vector<float>>(_rows.AsSpan(StartOf(value), Count + Vector<float>.Count - 1));

    /// <summary>Which parts of one of those vectors belong to particles.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector<int> UsedPartsOf(int vector) =>
        Vector.LessThan(Vector<int>.Indices, Vector.Create(Count - vector * Vector<float>.Count));

    /// <returns>The youngest particle whose time is over, or -1.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private int Age(float seconds)
    {
        Span<Vector<float>> ages = VectorsOf(ParticleValue.Age);
        Span<Vector<float>> shares = VectorsOf(ParticleValue.LifetimeShare);
        int lastDead = -1;
        for (int i = 0; i < ages.Length; i++)
        {
            ages[i] += Vector.Create(seconds);
            Vector<int> dead = Vector.GreaterThanOrEqual(ages[i] * shares[i], Vector<float>.One) & UsedPartsOf(i);
            if (dead != Vector<int>.Zero)
                lastDead = i * Vector<float>.Count + Vector.LastIndexOfWhereAllBitsSet(dead);
        }

        return lastDead;
    }

    /// <summary>The survivors before the last dead one move up, a stretch at a time.</summary>
    private void DropDead(int lastDead)
    {
        Span<float> ages = this[ParticleValue.Age];
        Span<float> shares = this[ParticleValue.LifetimeShare];
        int dead = 0;
        for (int end = lastDead; end >= 0;)
        {
            dead++;
            int start = end;
            while (start > 0 && ages[start - 1] * shares[start - 1] < 1)
                start--;
            if (start < end)
                Copy(_first + start, end - start, _rows, _traits, _first + start + dead);
            end = start - 1;
        }

        Count -= dead;
        _first = Count == 0 ? 0 : _first + dead;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Move(float seconds, in ParticleForces forces)
    {
        Span<Vector<float>> xs = VectorsOf(ParticleValue.X);
        Span<Vector<float>> ys = VectorsOf(ParticleValue.Y);
        Span<Vector<float>> velocityXs = VectorsOf(ParticleValue.VelocityX);
        Span<Vector<float>> velocityYs = VectorsOf(ParticleValue.VelocityY);
        Span<Vector<float>> phases = VectorsOf(ParticleValue.Phase);
        Vector2 push = forces.Acceleration * seconds;
        float slowing = 1 / (1 + forces.Drag * seconds);
        float noise = forces.NoiseSpeed * seconds;
        Extent across = new(), upwards = new();
        for (int i = 0; i < xs.Length; i++)
        {
            Vector<int> used = UsedPartsOf(i);
            velocityXs[i] = Vector.ConditionalSelect(used, (velocityXs[i] + Vector.Create(push.X)) * slowing, Vector<float>.Zero);
            velocityYs[i] = Vector.ConditionalSelect(used, (velocityYs[i] + Vector.Create(push.Y)) * slowing, Vector<float>.Zero);
            Vector<float> x = xs[i] + (velocityXs[i] + Vector.Create(forces.Drift.X)) * seconds;
            Vector<float> y = ys[i] + (velocityYs[i] + Vector.Create(forces.Drift.Y)) * seconds;
            if (noise != 0)
            {
                // The eddies turn about themselves, and neither gather nor scatter the particles.
                Vector<float> flowX = RoughSine.Of(y * forces.NoiseWaves + Vector.Create(forces.NoisePhase) + phases[i]);
                Vector<float> flowY = RoughSine.Of(x * forces.NoiseWaves - Vector.Create(forces.NoisePhase) + phases[i] * 1.7f);
                (x, y) = (x + flowX * noise, y + flowY * noise);
            }

            (xs[i], ys[i]) = (x, y);
            across.Include(x, used);
            upwards.Include(y, used);
        }

        Area = Rect.FromCorners(new Vector2(across.Min, upwards.Min), new Vector2(across.Max, upwards.Max));
    }

    private void MakeRoom()
    {
        // Closing up only pays if it makes room for many.
        bool isRoomy = _first > Count / 2;
        int capacity = isRoomy ? _traits.Length : Math.Max(LeastCapacity, _traits.Length * 2);
        float[] rows = isRoomy ? _rows : new float[RowCount * (capacity + Vector<float>.Count)];
        ParticleTraits[] traits = isRoomy ? _traits : new ParticleTraits[capacity];
        Copy(_first, Count, rows, traits, 0);
        (_rows, _traits, _rowLength, _first) = (rows, traits, rows.Length / RowCount, 0);
    }

    private void Copy(int from, int count, float[] rows, ParticleTraits[] traits, int to)
    {
        int rowLength = rows.Length / RowCount;
        for (int row = 0; row < RowCount; row++)
            _rows.AsSpan(row * _rowLength + from, count).CopyTo(rows.AsSpan(row * rowLength + to));
        _traits.AsSpan(from, count).CopyTo(traits.AsSpan(to));
    }

    /// <summary>The least and the greatest of many numbers.</summary>
    private struct Extent()
    {
        private Vector<float> _min = Vector.Create(float.MaxValue);
        private Vector<float> _max = Vector.Create(float.MinValue);

        public readonly float Min => Least(_min);

        public readonly float Max => -Least(-_max);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Include(Vector<float> numbers, Vector<int> used)
        {
            _min = Vector.ConditionalSelect(used, Vector.MinNative(_min, numbers), _min);
            _max = Vector.ConditionalSelect(used, Vector.MaxNative(_max, numbers), _max);
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        private static float Least(Vector<float> numbers)
        {
            float least = numbers[0];
            for (int i = 1; i < Vector<float>.Count; i++)
                least = float.MinNative(least, numbers[i]);
            return least;
        }
    }
}
