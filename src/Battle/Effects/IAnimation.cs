namespace Ironwake.Effects;

/// <summary>Something that moves when it is told to.</summary>
public interface IAnimation
{
    void Play();
}
