using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene;

/// <summary>Shows the game's version.</summary>
public sealed class VersionController : SceneComponent
{
    public required Label VersionText { get; init; }

    protected override void OnFirstFrame() => VersionText.Text = $"v{SaveVersioning.ApplicationVersion}";
}
