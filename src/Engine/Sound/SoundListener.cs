namespace Ironwake.Engine.Sound;

/// <summary>The ear: places are heard from its object. Without one, they are heard from the main camera.</summary>
public sealed class SoundListener : SceneComponent
{
    protected internal override void OnEnabled() => GameHost.Current.Sound.Listener = this;

    protected internal override void OnDisabled()
    {
        SoundSystem sound = GameHost.Current.Sound;
        if (sound.Listener == this)
            sound.Listener = null;
    }
}
