using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.Tests.Utils.Localisation;

public sealed class FontTuningTests : TextFixture
{
    [Fact]
    public void TheTuningPanelTriesOutTheLanguageThatItShows()
    {
        WriteTable("en", TableName.Fonts, new() { [FontValues.Scale] = "1.5" });
        WriteTable("ja", TableName.Fonts, []);
        Select("en");
        Label label = Host.Scenes.Active.AddCanvas("Canvas").AddLabel("敵艦", new TextStyle { Size = 20 });
        label.SceneObject.AddComponent<LocalisationFontChanges>();
        FontTuningOverlay.AddTo(Host.Scenes.Active);
        Assert.Contains("1.5", File.ReadAllText(FontTuningOverrides.OverridesPath));

        ScreenDriver player = new(Host);
        player.Press(KeyCode.F10);
        player.ClickText(">");
        Assert.Equal((20, "Japanese (ja)"), (label.Style.Size, Host.Texts.SelectedLocale!.Name));

        FontTuningOverrides.SetFloatForCurrentLocale(FontValues.Scale, 2);
        player.ClickText("Reload from tables/overrides");
        player.ClickText("Apply (live)");
        player.ClickText("Copy JSON");
        Assert.Equal(40, label.Style.Size);
        Assert.Equal(FontTuningOverrides.ExportJsonString(), Host.Window.ClipboardText);

        player.ClickText("Clear overrides (this locale)");
        Assert.Equal(20, label.Style.Size);
        Assert.DoesNotContain("Japanese", File.ReadAllText(FontTuningOverrides.OverridesPath));
    }
}
