namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>Plays the named animations of an object.</summary>
public interface IAnimator
{
    float Speed { get; set; }

    /// <summary>Starts a state of a layer at a place in it, from 0 to 1.</summary>
    void Play(string stateName, int layer, float normalizedTime);
}
