using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Effects;

/// <summary>The recoil of a barrel. Until the first shot its animator rests.</summary>
public sealed class BarrelAnimation
{
    public const string BARREL_ANIMATION_STATE = "BarrelAnimation";

    private readonly Animator _animator;

    public BarrelAnimation(Animator animator)
    {
        _animator = animator;
        _animator.IsEnabled = false;
    }

    public void Play()
    {
        if (!_animator.HasState(BARREL_ANIMATION_STATE))
        {
            Log.Warning("Barrel animation state not found.");
            return;
        }

        _animator.IsEnabled = true;
        _animator.Play(BARREL_ANIMATION_STATE);
    }
}
