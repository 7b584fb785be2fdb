namespace Ironwake.Effects;

/// <summary>An animation that moves nothing.</summary>
public sealed class DummyAnimation : IAnimation
{
    public void Play() { }
}
