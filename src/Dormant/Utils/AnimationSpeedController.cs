using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Utils;

/// <summary>Sets how fast an animator plays, by default that of its own object.</summary>
public sealed class AnimationSpeedController : SceneComponent
{
    private const float MinSpeed = 0.01f;
    private const float MaxSpeed = 10;

    private Animator? _animator;

    public float SpeedMultiplier { get; private set; } = 1;

    /// <summary>Sets the speed, within sensible bounds.</summary>
    public void SetSpeed(float multiplier)
    {
        SpeedMultiplier = Math.Clamp(multiplier, MinSpeed, MaxSpeed);
        Apply();
    }

    public void SetAnimator(Animator? animator)
    {
        _animator = animator;
        Apply();
    }

    protected override void OnCreated() => SetAnimator(_animator ?? GetComponent<Animator>());

    private void Apply()
    {
        if (_animator.Exists())
            _animator.Speed = SpeedMultiplier;
    }
}
