namespace Ironwake.Effects;

/// <summary>An animation that tells when it begins and ends.</summary>
public interface IBroadcastingAnimation
{
    event EventHandler? AnimationStarted;

    event EventHandler? AnimationDone;
}
