using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Utils;

namespace Ironwake.Effects;

/// <summary>Splashes where something falls into the water or leaps out of it. Its shape is the sea's upper layer.</summary>
public sealed class SeaSurface : SceneComponent
{
    /// <summary>What rises or sinks more slowly only floats.</summary>
    private const float SplashSpeedInMPerS = 1.5f;

    public required ParticleSystem Spray { get; init; }

    public required int DropsInSplash { get; init; }

    public required SoundSource SplashIn { get; init; }

    public required SoundSource SplashOut { get; init; }

    protected override void OnContactEnter(Shape other)
    {
        if (other.Body is { Velocity.Y: < -SplashSpeedInMPerS } body)
            Splash(body, SplashIn);
    }

    protected override void OnContactExit(Shape other)
    {
        if (other.IsRunning && other.Body is { Velocity.Y: > SplashSpeedInMPerS } body)
            Splash(body, SplashOut);
    }

    private void Splash(Body body, SoundSource sound)
    {
        Vector2 place = body.Position with { Y = Constants.WATER_LINE };
        Spray.Transform.Position2D = place;
        Spray.Emit(DropsInSplash);

        // A salvo is one splash to the ear.
        if (sound.IsPlaying)
            return;

        sound.Transform.Position2D = place;
        sound.Play();
    }
}
