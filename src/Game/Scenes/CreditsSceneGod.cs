using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes;

/// <summary>Runs the credits, until a press anywhere leads back to the menus.</summary>
public sealed class CreditsSceneGod : PassingSceneGod, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Done();

    protected override void Begin() => LandingSceneGod.MusicPlayer?.PlayCreditsMusic().Forget("The credits' music");

    protected override void Leave() => GoToMenus("CreditsSceneGod.Exit", stopMusic: true);
}
