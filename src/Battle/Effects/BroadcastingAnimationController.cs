using Ironwake.Engine;

namespace Ironwake.Effects;

/// <summary>An animation that tells when it begins and ends.</summary>
public interface IBroadcastingAnimation
{
    event EventHandler? AnimationStarted;

    event EventHandler? AnimationDone;
}

/// <summary>
/// Passes on the marks of a clip. The animator on the object plays by itself as soon as the object is shown, so
/// <see cref="Play"/> has nothing to do.
/// </summary>
public sealed class BroadcastingAnimationController : SceneComponent, IAnimation, IBroadcastingAnimation
{
    public event EventHandler? AnimationStarted;

    public event EventHandler? AnimationDone;

    public void Play() { }

    /// <summary>For a mark at the clip's beginning.</summary>
    public void Started() => AnimationStarted?.Invoke(this, EventArgs.Empty);

    /// <summary>For a mark at the clip's end.</summary>
    public void Done() => AnimationDone?.Invoke(this, EventArgs.Empty);
}
