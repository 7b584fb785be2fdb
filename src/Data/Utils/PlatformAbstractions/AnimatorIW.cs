/*
 * Forwards speed and playback to the engine's animator behind the IAnimator interface, and keeps
 * no state besides that reference.
 */
using Ironwake.Engine.Animation;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>An animator of the scene.</summary>
public sealed class AnimatorIW(Animator platformObject) : IAnimator
{
    public float Speed
    {
        get => platformObject.Speed;
        set => platformObject.Speed = value;
    }

    public void Play(string stateName, int layer, float normalizedTime) =>
        platformObject.Play(stateName, layer, normalizedTime);
}
