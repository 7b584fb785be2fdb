using Ironwake.Scenes;
using Ironwake.UI.BattleScene;

namespace Ironwake.UI.ScreensScene;

/// <summary>The base of every screen of the menus. The scene's god makes one of them the current one.</summary>
public class ScreenController : PresentableController
{
    /// <summary>There from <see cref="Initialise"/> on.</summary>
    protected ScreensSceneGod _screensSceneGod = null!;

    public bool IsInitialised => _screensSceneGod is not null;

    public void Initialise(ScreensSceneGod screensSceneGod)
    {
        Initialise();
        _screensSceneGod = screensSceneGod;
    }

    /// <summary>The way back, which Escape takes too.</summary>
    public virtual void Cancel() { }
}
