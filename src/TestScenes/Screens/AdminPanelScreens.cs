using Ironwake.Content.Layouts.Screens;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.Utils.Debugging;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The developers' panel, kept alive on the gallery's own saved game.</summary>
internal sealed class AdminPanelScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("AdminPanel", async stage =>
        {
            AdminPanel panel = AdminPanelLayout.Build(stage.Canvas, isKept: true);
            await stage.UntilAsync(() => !panel.Buttons.IsActive, "the panel has started");
            panel.Show();
        }),
    ];
}
