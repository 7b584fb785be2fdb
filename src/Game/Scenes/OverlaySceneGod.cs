using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Scenes;

/// <summary>The god of a scene that opens over the menus. It gets no callback before the scene is first shown; Escape closes it.</summary>
public abstract class OverlaySceneGod : SceneComponent
{
    protected SingleSoundPlayer SoundPlayer => InterfaceSounds.Of(this);

    protected override void OnCreated() => SceneObject.AddComponent(new EscapeHandler(() => ScreensSceneGod.Instance?.GotoHubScreen()));
}
