namespace Ironwake.Engine.Animation;

/// <summary>Advances animators and tweens, once a frame, after routines and before late frame calls.</summary>
public sealed class AnimationSystem
{
    internal AnimationSystem() { }

    internal void Advance()
    {
    }
}
