using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Scenes;

/// <summary>
/// The god of a scene with a single screen, which opens over the menus. A scene that was loaded ahead gets no callback before
/// it is first shown.
/// </summary>
public abstract class OverlaySceneGod : SceneComponent
{
    public abstract OverlayScreenController Screen { get; }

    protected SingleSoundPlayer SoundPlayer => InterfaceSounds.Of(this);

    public virtual void Open(ScreensSceneGod menus)
    {
        // It has to be awake before its screen can be initialised.
        Screen.IsInView = true;
        Prepare(menus);
        menus.OpenScreen(Screen);
    }

    /// <summary>Initialises the screen the first time, and is called again each time that it opens.</summary>
    protected abstract void Prepare(ScreensSceneGod menus);

    protected override void OnFirstFrame()
    {
        // The menus open a scene that was loaded ahead; one that the navigator brings opens itself.
        if (!Screen.IsPresented && ScreensSceneGod.Instance is { } menus)
            Open(menus);
        SceneNavigator.SceneLoaded(SceneObject.Scene!.Name);
    }
}
