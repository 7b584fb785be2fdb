using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils;

namespace Ironwake.Effects;

/// <summary>Starts the animation on its object somewhere in the middle, so that copies don't move in step.</summary>
public sealed class RandomAnimatorStart : SceneComponent
{
    protected override void OnFirstFrame()
    {
        if (GetComponent<Animator>() is not { State: not null } animator)
            return;
        animator.NormalisedTime = RandomGenerator.Value;
        animator.Evaluate(0);
    }
}
