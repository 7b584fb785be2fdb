using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.Loading;

/// <summary>Starts its object's animation somewhere in the middle, so that no two loading screens look the same.</summary>
public sealed class RandomAnimationStart : SceneComponent
{
    public const string DefaultAnimationName = "LoadingScreenBackground";

    public string AnimationName { get; init; } = DefaultAnimationName;

    /// <summary>A fraction of the animation's length.</summary>
    public float EarliestAnimationStartTime { get; init; }

    /// <inheritdoc cref="EarliestAnimationStartTime"/>
    public float LatestAnimationStartTime { get; init; } = 1;

    protected override void OnFirstFrame()
    {
        if (GetComponent<Animator>() is not { } animator)
        {
            Log.Error("Animator component not found.");
            return;
        }

        float latest = Math.Min(LatestAnimationStartTime, 1);
        float earliest = Math.Min(Math.Max(EarliestAnimationStartTime, 0), latest);
        animator.Play(AnimationName, layer: 0, LookRandom.Range(earliest, latest));
    }
}
