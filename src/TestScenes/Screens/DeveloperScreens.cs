using Ironwake.Content.Layouts.Screens;
using Ironwake.Engine.Input;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The developers' panels, on the gallery's own saved game.</summary>
internal sealed class DeveloperScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("AdminPanel", async stage =>
        {
            AdminPanel panel = AdminPanelLayout.Build(stage.Canvas, isKept: true);
            await stage.UntilAsync(() => !panel.Buttons.IsActive, "the panel has started");
            panel.Show();
        }),
        Screen("FontTuning", async stage =>
        {
            FontTuningOverlay.AddTo((await stage.OpenMenusAsync()).SceneObject.Scene!);
            GameHost.Current.Input.ReportKey(KeyCode.F10, isDown: true);
        }, excused: "FontTuningOverlay/Panel"),
    ];
}
