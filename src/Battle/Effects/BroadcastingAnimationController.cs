using Ironwake.Engine;

namespace Ironwake.Effects;

/// <summary>Tells when an animation begins and ends: it passes on the marks of its clip.</summary>
public sealed class BroadcastingAnimationController : SceneComponent
{
    public event EventHandler? AnimationStarted;

    public event EventHandler? AnimationDone;

    /// <summary>For a mark at the clip's beginning.</summary>
    public void Started() => AnimationStarted?.Invoke(this, EventArgs.Empty);

    /// <summary>For a mark at the clip's end.</summary>
    public void Done() => AnimationDone?.Invoke(this, EventArgs.Empty);
}
