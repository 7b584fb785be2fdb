using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>What is seen of an aircraft's fall: pieces fly where it is shot down, and water where it strikes the sea.</summary>
internal sealed class Crash(AircraftController aircraft, ParticleSystemGroupInitialiser hit, ParticleSystemGroupInitialiser splash)
    : SceneComponent
{
    public static readonly EffectRow Hit = new()
    {
        Parts =
        [
            new EffectPart { Look = EffectLook.Flash, Scale = 0.6f },
            new EffectPart { Look = EffectLook.Billows, Scale = 0.5f, Amount = 0.6f },
            new EffectPart { Look = EffectLook.Debris, Scale = 0.7f, Amount = 0.6f },
            new EffectPart { Look = EffectLook.Sparks, Scale = 0.7f, Amount = 0.6f },
        ],
    };

    public static readonly EffectRow Splash = new()
    {
        Parts = [new EffectPart { Look = EffectLook.Spray }, new EffectPart { Look = EffectLook.Foam, Amount = 0.6f }],
    };

    private IParticleSystemGroup? _hit;
    private IParticleSystemGroup? _splash;
    private bool _isFalling;

    protected override void OnCreated() => aircraft.Destroyed += (_, _) => IsResting = false;

    protected override void OnEnabled() => (_isFalling, IsResting) = (false, true);

    protected override void OnLateFrame()
    {
        if (aircraft.BuildableState != BuildableState.Completed)
            return;

        Vector2 position = aircraft.Position;
        if (!_isFalling)
        {
            _isFalling = true;
            hit.Transform.Position2D = position;
            (_hit ??= hit.CreateParticleSystemGroup()).Play();
        }
        else if (position.Y <= Constants.WATER_LINE)
        {
            IsResting = true;
            splash.Transform.Position2D = position with { Y = Constants.WATER_LINE };
            (_splash ??= splash.CreateParticleSystemGroup()).Play();
            SoundPlayer.PlaySound(Sounds.Find("Ambient/splash-in"), position);
        }
    }
}
