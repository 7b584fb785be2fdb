namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>Stands in for the animator of an object that has no animation.</summary>
public sealed class DummyAnimatorIW : IAnimator
{
    public float Speed { get; set; }

    public void Play(string stateName, int layer, float normalizedTime) { }
}
