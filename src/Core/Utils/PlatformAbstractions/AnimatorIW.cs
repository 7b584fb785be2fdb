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

/// <summary>Plays the named animations of an object.</summary>
public interface IAnimator
{
    float Speed { get; set; }

    /// <summary>Starts a state of a layer at a place in it, from 0 to 1.</summary>
    void Play(string stateName, int layer, float normalizedTime);
}

/// <summary>Stands in for the animator of an object that has no animation.</summary>
public sealed class DummyAnimatorIW : IAnimator
{
    public float Speed { get; set; }

    public void Play(string stateName, int layer, float normalizedTime) { }
}
