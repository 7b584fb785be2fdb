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

    private const float SplashSpacingInM = 0.4f;

    public required ParticleSystem Spray { get; init; }

    public required int DropsInSplash { get; init; }

    public required SoundSource SplashIn { get; init; }

    public required SoundSource SplashOut { get; init; }

    /// <summary>Throws up spray along the whole of something that has come up from below.</summary>
    public void Surface(float x, float lengthInM)
    {
        for (float along = -lengthInM / 2; along <= lengthInM / 2; along += SplashSpacingInM)
            Splash(x + along, SplashOut);
    }

    /// <summary>For what falls in without a body.</summary>
    public void SplashDown(float x) => Splash(x, SplashIn);

    protected override void OnContactEnter(Shape other)
    {
        if (other.Body is { Velocity.Y: < -SplashSpeedInMPerS } body)
            Splash(body.Position.X, SplashIn);
    }

    protected override void OnContactExit(Shape other)
    {
        if (other.IsRunning && other.Body is { Velocity.Y: > SplashSpeedInMPerS } body)
            Splash(body.Position.X, SplashOut);
    }

    private void Splash(float x, SoundSource sound)
    {
        Vector2 place = new(x, Constants.WATER_LINE);
        Spray.Transform.Position2D = place;
        Spray.Emit(DropsInSplash);

        // A salvo is one splash to the ear.
        if (sound.IsPlaying)
            return;

        sound.Transform.Position2D = place;
        sound.Play();
    }
}
