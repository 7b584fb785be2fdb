using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Sound;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

/// <summary>
/// Keeps all sounds on and below its object, the sea, at the volume of effects, and lets ships be heard that move through
/// the water.
/// </summary>
public sealed class WaterSplashVolumeController : SceneComponent
{
    private AudioSourceGroup? _sounds;
    private SettingsManager _settingsManager = null!;
    private IReadOnlyList<ITarget> _activeShips = [];
    private float _nextPassInS;

    public ShipRippleSettings Settings { get; init; } = new();

    /// <summary>As many ripples as can be heard at a time. Further ones are left out.</summary>
    public IReadOnlyList<SoundSource> RippleSounds { get; init; } = [];

    /// <summary>Bursts where a ship stirs the water, if the sea shows that.</summary>
    public ParticleSystem? RippleParticles { get; init; }

    /// <param name="activeShips">The ships in the battle, as of any time.</param>
    public void Initialise(SettingsManager settingsManager, IReadOnlyList<ITarget> activeShips)
    {
        _settingsManager = settingsManager;
        _activeShips = activeShips;
        _sounds = new AudioSourceGroup(
            settingsManager,
            [.. SceneObject.GetComponentsInChildren<SoundSource>(includeInactive: true).Select(source => new AudioSourceIW(source))]);
    }

    /// <summary>From 0 to 1, whichever way the ship goes.</summary>
    internal float FindDisturbance(float speedInMPerS)
    {
        float range = Settings.MaxSpeedInMPerS - Settings.MinSpeedInMPerS;
        return range > 0 ? Math.Clamp((MathF.Abs(speedInMPerS) - Settings.MinSpeedInMPerS) / range, 0, 1) : 0;
    }

    protected override void OnFrame()
    {
        float now = GameHost.Current.Clock.Time;
        if (!Settings.EnableShipMovementRipples || now < _nextPassInS)
            return;

        _nextPassInS = now + Settings.IntervalInS;
        for (int i = 0; i < _activeShips.Count; i++)
        {
            float disturbance = FindDisturbance(_activeShips[i].Velocity.X);
            if (disturbance > 0)
                Ripple(new Vector2(_activeShips[i].Position.X, Constants.WATER_LINE), disturbance);
        }
    }

    protected override void OnGone() => _sounds?.DisposeManagedState();

    private void Ripple(Vector2 position, float disturbance)
    {
        if (Settings.PlaySoundEffect && FindFreeSound() is { } sound)
        {
            sound.Transform.Position2D = position;
            sound.Volume = disturbance * _settingsManager.EffectiveEffectVolume * _settingsManager.EffectiveMasterVolume;
            sound.SpatialBlend = 1;
            sound.Play();
        }

        if (!Settings.PlayParticleEffect || RippleParticles is null)
            return;
        RippleParticles.Transform.Position2D = position;
        RippleParticles.Emit(Settings.ParticlesInRipple);
    }

    private SoundSource? FindFreeSound()
    {
        for (int i = 0; i < RippleSounds.Count; i++)
        {
            if (!RippleSounds[i].IsPlaying)
                return RippleSounds[i];
        }

        return null;
    }
}

/// <summary>How moving ships stir the sea.</summary>
public sealed record ShipRippleSettings
{
    /// <summary>Off, ships leave the sea alone.</summary>
    public bool EnableShipMovementRipples { get; init; } = true;

    /// <summary>Whether a ripple is heard.</summary>
    public bool PlaySoundEffect { get; init; } = true;

    /// <summary>Whether a ripple throws spray.</summary>
    public bool PlayParticleEffect { get; init; }

    /// <summary>Seconds of game time between two ripples of a ship.</summary>
    public float IntervalInS { get; init; } = 0.18f;

    /// <summary>Slower ships leave the sea alone. In metres a second.</summary>
    public float MinSpeedInMPerS { get; init; } = 0.35f;

    /// <summary>Ripples grow no stronger beyond this speed, in metres a second.</summary>
    public float MaxSpeedInMPerS { get; init; } = 4;

    /// <summary>How much spray flies, if the sea shows any.</summary>
    public int ParticlesInRipple { get; init; } = 6;
}
