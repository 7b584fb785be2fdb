using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.Smoke;

/// <summary>Gives the particle system on its object the strength that is asked for.</summary>
public abstract class Smoke(SmokeLevels levels) : SceneComponent
{
    private ParticleSystem? _particleSystem;
    private ParticleSettings _templateSettings = null!;

    public SmokeStrength SmokeStrength
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show(levels.GetStatsForStrength(value));
        }
    }

    /// <summary>Begins a life without smoke, whatever the last one ended with.</summary>
    public void Initialise()
    {
        if (_particleSystem is null)
        {
            _particleSystem = SceneObject.GetRequiredComponent<ParticleSystem>();
            _templateSettings = _particleSystem.Settings;
        }

        SmokeStrength = SmokeStrength.None;
        _particleSystem.Clear();
        // Smoke rises, however the thing that burns lies.
        Transform.Rotation = Rotation.Identity;
    }

    private void Show(SmokeStatistics? stats)
    {
        if (stats is null)
        {
            _particleSystem!.Stop();
            return;
        }

        _particleSystem!.Settings = stats.ApplyTo(_templateSettings);
        _particleSystem.Play();
    }
}

/// <summary>The smoke of a damaged ship.</summary>
public sealed class SmokeShip() : Smoke(StaticSmokeStats.Ship);

/// <summary>The smoke of a damaged building.</summary>
public sealed class SmokeBuilding() : Smoke(StaticSmokeStats.Building);

/// <summary>The smoke that a damaged aircraft trails.</summary>
public sealed class SmokeAircraft() : Smoke(StaticSmokeStats.Aircraft);
