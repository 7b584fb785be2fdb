using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Effects;

/// <summary>Something that moves when it is told to.</summary>
public interface IAnimation
{
    void Play();
}

/// <summary>An animation that moves nothing.</summary>
public sealed class DummyAnimation : IAnimation
{
    public void Play() { }
}

/// <summary>The recoil of a barrel. Until the first shot its animator rests.</summary>
public sealed class BarrelAnimation : IAnimation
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

/// <summary>Makes the recoil from an animator: a given one, or the nearest on the object or above.</summary>
public sealed class BarrelAnimationInitialiser : SceneComponent
{
    public Animator? OverrideAnimator { get; init; }

    public IAnimation CreateAnimation()
    {
        if ((OverrideAnimator ?? SceneObject.GetComponentInParents<Animator>(includeInactive: true)) is { } animator)
            return new BarrelAnimation(animator);

        Log.Warning($"{SceneObject.Path} has no animator for its recoil.");
        return new DummyAnimation();
    }
}
