namespace Ironwake.Effects;

/// <summary>Makes the animation of a template's object.</summary>
public interface IAnimationInitialiser
{
    IAnimation CreateAnimation();
}
