using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Music;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene;

/// <summary>
/// The base of every screen of the menus. The <see cref="ScreenStack"/> calls <see cref="PresentableController.OnPresenting"/>
/// when it is entered and <see cref="PresentableController.OnDismissing"/> when it is left; in between it may be covered.
/// </summary>
public class ScreenController : PresentableController
{
    /// <summary>There from <see cref="Initialise(ScreensSceneGod)"/> on.</summary>
    protected ScreensSceneGod _screensSceneGod = null!;

    public bool IsInitialised => _screensSceneGod is not null;

    /// <summary>Whether the screen is shown. One that needs more than lies on its own object takes that along.</summary>
    public virtual bool IsInView { get => SceneObject.IsActive; set => SceneObject.IsActive = value; }

    public void Initialise(ScreensSceneGod screensSceneGod)
    {
        Initialise();
        _screensSceneGod = screensSceneGod;
    }

    /// <summary>Prepares the screen, once, before it is first shown.</summary>
    public virtual void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer) => Initialise(screensSceneGod);

    /// <summary>The way back, which Escape takes too.</summary>
    public virtual void Cancel() { }

    /// <summary>Called when the screen comes back into view. What was above it may have changed the saved game.</summary>
    public virtual void OnResuming() { }

    /// <summary>Called when the menus have gone to the screen. The track that plays already goes on.</summary>
    public virtual void PlayMusic(MusicPlayer musicPlayer) => musicPlayer.PlayScreensSceneMusic().Forget("The menus' music");
}

/// <summary>A screen with a scene to itself, which is loaded ahead and shown and hidden as a whole.</summary>
public abstract class OverlayScreenController : ScreenController
{
    public override bool IsInView { get => SceneObject.Scene!.IsVisible; set => SceneObject.Scene!.IsVisible = value; }

    public override void Cancel() => _screensSceneGod.GoBack();

    /// <summary>Whatever plays goes on.</summary>
    public override void PlayMusic(MusicPlayer musicPlayer) { }
}
