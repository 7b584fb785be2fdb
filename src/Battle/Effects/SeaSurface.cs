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

    /// <summary>For something that has come up from below.</summary>
    public void Surface(float x, float lengthInM) => Splash(x, lengthInM, SplashOut);

    /// <summary>For what falls in without a body.</summary>
    public void SplashDown(float x) => Splash(x, lengthInM: 0, SplashIn);

    protected override void OnContactEnter(Shape other)
    {
        if (other.Body is { Velocity.Y: < -SplashSpeedInMPerS })
            Splash(other.Bounds.Centre.X, other.Bounds.Width, SplashIn);
    }

    protected override void OnContactExit(Shape other)
    {
        if (other.IsRunning && other.Body is { Velocity.Y: > SplashSpeedInMPerS })
            Splash(other.Bounds.Centre.X, other.Bounds.Width, SplashOut);
    }

    /// <summary>Throws up spray along the whole of something.</summary>
    private void Splash(float x, float lengthInM, SoundSource sound)
    {
        for (float along = -lengthInM / 2; along <= lengthInM / 2; along += SplashSpacingInM)
        {
            Spray.Transform.Position2D = new Vector2(x + along, Constants.WATER_LINE);
            Spray.Emit(DropsInSplash);
        }

        // A salvo is one splash to the ear.
        if (sound.IsPlaying)
            return;

        sound.Transform.Position2D = new Vector2(x, Constants.WATER_LINE);
        sound.Play();
    }
}
