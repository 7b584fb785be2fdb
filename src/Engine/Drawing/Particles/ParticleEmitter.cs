/*
 * Counts the particles due from time, distance and bursts, and draws random starting values for
 * each. Begin resets the run, Advance moves it on by a frame and returns a count, and the caller
 * then draws Next and NextPhase for each particle it adds. One generator serves all draws, so
 * equal seeds repeat a look only if the calls come in the same order.
 */
using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Decides when particles are due and with which place, speed and look each one begins.</summary>
internal sealed class ParticleEmitter
{
    // A shorter loop would only repeat itself within a frame.
    private const float LeastDuration = 0.01f;

    /// <summary>
    /// Must not be readonly: each draw changes the struct's own state, and a readonly field would
    /// be copied and repeat its number. Particles emitted by hand may need it before Begin, hence
    /// the seed here.
    /// </summary>
    private ParticleRandom _random = new(ParticleRandom.NewSeed());
    private float _time;
    private float _rateDebt;

    /// <summary>Begins a run at its start.</summary>
    public void Begin(uint seed)
    {
        _random = new ParticleRandom(seed);
        _time = 0;
        _rateDebt = 0;
    }

    /// <summary>Advances the run.</summary>
    /// <param name="movedInM">How far the object has moved meanwhile.</param>
    /// <returns>How many particles are due.</returns>
    public int Advance(ParticleSettings settings, float seconds, float movedInM)
    {
        float duration = MathF.Max(settings.DurationInS, LeastDuration);
        // Without looping, only time inside the duration counts: at 0.9 s of 1 s, a frame of 0.3 s
        // yields 0.1 s.
        float emitted = settings.IsLooping ? seconds : MathF.Min(seconds, duration - _time);
        _rateDebt += settings.RatePerS * emitted + settings.RatePerM * movedInM;
        // The fraction stays as debt. At 30 particles a second and frames of 1/60 s, each frame
        // adds 0.5, so one comes every second frame.
        int count = (int)_rateDebt;
        _rateDebt -= count;

        float end = _time + seconds;
        // Each pass covers the part of the frame within one loop. With a duration of 1 s, going
        // from 0.9 s by 0.3 s checks bursts from 0.9 to 1, then from 0 to 0.2, and leaves the time
        // at 0.2.
        while (true)
        {
            count += CountBursts(settings, _time, MathF.Min(end, duration));
            if (end < duration || !settings.IsLooping)
            {
                _time = end;
                return count;
            }

            end -= duration;
            _time = 0;
        }
    }

    /// <summary>Whether the run has nothing more to emit.</summary>
    public bool IsThrough(ParticleSettings settings) => !settings.IsLooping && _time >= settings.DurationInS;

    /// <summary>Draws the values of the next particle, in the object's own space.</summary>
    public ParticleStart Next(ParticleSettings settings)
    {
        (Vector2 position, Vector2 direction) = NextPlace(settings);
        // Arguments are evaluated from left to right, so their order is the order of draws; moving
        // one changes the look of a given seed.
        return new ParticleStart(
            position,
            direction * _random.Next(settings.SpeedInMPerS),
            _random.Next(settings.LifetimeInS),
            _random.Next(settings.SizeInM) * settings.SizeMultiplier,
            settings.OtherColour is { } other ? Colour.Lerp(settings.Colour, other, _random.Next()) : settings.Colour,
            _random.Next(settings.RotationInDegrees),
            _random.Next(settings.SpinInDegreesPerS));
    }

    public float NextPhase() => _random.Next(0, MathF.Tau);

    private static int CountBursts(ParticleSettings settings, float from, float to)
    {
        int count = 0;
        int bursts = Math.Min(settings.Bursts.Count, settings.BurstCount);
        for (int i = 0; i < bursts; i++)
        {
            ParticleBurst burst = settings.Bursts[i];
            if (burst.AtInS >= from && burst.AtInS < to)
                count += burst.Count;
        }

        return count;
    }

    private (Vector2 Position, Vector2 Direction) NextPlace(ParticleSettings settings)
    {
        switch (settings.Shape)
        {
            case EmissionShape.Point:
                return (Vector2.Zero, Towards(_random.Next(0, 360)));

            case EmissionShape.Circle:
                Vector2 place = _random.NextInCircle();
                float length = place.Length();
                // The direction comes from the place before scaling, so a radius of 0 still sends
                // particles outwards.
                return (place * settings.RadiusInM, length > 0 ? place / length : Vector2.UnitY);

            case EmissionShape.Box:
                Vector2 corner = new((_random.Next() - 0.5f) * settings.BoxWidthInM, (_random.Next() - 0.5f) * settings.BoxHeightInM);
                return (corner, Towards(settings.DirectionInDegrees));

            case EmissionShape.Cone:
                float half = settings.SpreadInDegrees / 2;
                Vector2 axis = Towards(settings.DirectionInDegrees);
                Vector2 foot = new Vector2(-axis.Y, axis.X) * _random.Next(-settings.RadiusInM, settings.RadiusInM);
                return (foot, Towards(settings.DirectionInDegrees + _random.Next(-half, half)));

            default:
                throw new InvalidOperationException($"There is no shape {settings.Shape}.");
        }
    }

    private static Vector2 Towards(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin);
    }
}
