using System.Numerics;
using System.Text;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.Engine.Text;
using Ironwake.Utils.Localisation;

namespace Ironwake.Tests.Utils.Localisation;

public sealed class LanguageFontTests : TextFixture
{
    private static readonly Font JapaneseHeading = new(FontWeight.Medium);

    public LanguageFontTests() => Host.Assets.Register("Fonts/JapaneseHeading", () => JapaneseHeading);

    [Theory]
    [InlineData("ko", "Korean", true)]
    [InlineData("zh-Hans", "Chinese", true)]
    [InlineData("ar", "Arabic", true)]
    [InlineData("ru", "Cyrillic", false)]
    [InlineData("hu", "", false)] // "Hungarian" and "Bulgarian" hold the letters of Arabic's code.
    [InlineData("bg", "", false)]
    public void LanguagesAreKnownByTheirCodes(string code, string prefix, bool isEastern)
    {
        Locale locale = Locale.FromCode(code);

        Assert.Equal((prefix, isEastern), (LanguageFonts.GetLanguagePrefix(locale), LanguageFonts.IsEasternLocale(locale)));
    }

    [Fact]
    public void AHeadingStaysOneThroughAllChangesOfLanguage()
    {
        WriteTable("en", TableName.Fonts, new() { ["HeadingAdjustY"] = "0" });
        WriteTable("ja", TableName.Fonts, new()
        {
            ["HeadingScaleAdjustment"] = "0.5",
            ["RegularScaleAdjustment"] = "9",
            ["HeadingAdjustY"] = "4",
            ["Bold"] = "true",
        });
        Select("en");
        TextStyle design = new() { Font = Font.Bold, Size = 30, HasBestFit = true, SmallestSize = 20, LargestSize = 40 };
        Label label = AddLabel(design);

        for (int i = 0; i < 2; i++)
        {
            Select("ja");
            label.SceneObject.GetRequiredComponent<LocalisationFontChanges>().RefreshFontChanges();
            Assert.Equal((JapaneseHeading, 15, false, true), (label.Style.Font, label.Style.Size, label.Style.HasBestFit, label.Style.IsBold));
            Assert.Equal(4, FindHeight(), 0.001f);

            Select("en");
            Assert.Equal(design, label.Style);
            Assert.Equal(0, FindHeight(), 0.001f);
        }

        float FindHeight()
        {
            // Layouts put it back into its place.
            label.Transform.LocalPosition = Vector3.Zero;
            return label.TextArea.Max.Y - label.RectTransform.Area.Max.Y;
        }
    }

    [Fact]
    public void AStyleThatIsSetLaterIsAdaptedOnceAndOutlastsHiding()
    {
        WriteTable("en", TableName.Fonts, new() { [FontValues.Scale] = "0.5" });
        Select("en");
        Label label = AddLabel(new TextStyle { Size = 20 });
        label.Style = label.Style with { Size = 2 * label.Style.Size };
        Advance(1);
        Assert.Equal(20, label.Style.Size);

        label.SceneObject.IsActive = false;
        label.Style = new TextStyle { Size = 60 };
        label.SceneObject.IsActive = true;
        Assert.Equal(30, label.Style.Size);
    }

    [Fact]
    public void CapitalsAreThoseOfTheLanguage()
    {
        WriteTable("en", TableName.Common, new() { ["Fire"] = "fire" });
        WriteTable("tr", TableName.Common, new() { ["Fire"] = "ileri" });
        Select("en");
        Label label = AddLabel(TextStyle.Default);
        label.SceneObject.AddComponent(new LocalisedText { Table = TableName.Common, Key = "Fire" });
        label.SceneObject.AddComponent<AllCaps>();
        Assert.Equal("FIRE", label.Text);

        Select("tr");
        Assert.Equal("İLERİ", label.Text);
    }

    [Fact]
    public void TunedValuesComeFirstAndOutlastTheRun()
    {
        WriteTable("en", TableName.Fonts, new() { [FontValues.HeadingY] = "1" });
        WriteTable("ja", TableName.Fonts, new() { [FontValues.HeadingY] = "2" });
        Select("en");
        FontTuningOverrides.SetFloatForCurrentLocale(FontValues.HeadingY, 1.5f);
        Assert.Equal(1.5f, FontValues.FindNumber(FontValues.HeadingY));
        Assert.True(FontTuningOverrides.SaveToDisk());

        FontTuningOverrides.Forget();
        Assert.Equal(1.5f, FontValues.FindNumber(FontValues.HeadingY));
        Select("ja");
        Assert.Equal(2, FontValues.FindNumber(FontValues.HeadingY));

        File.WriteAllText(FontTuningOverrides.OverridesPath, """
            {"locales": [null, {"localeName": ""}, {"localeName": "Japanese (ja)", "entries": [
                null, {"value": "1"}, {"key": "HeadingAdjustY", "value": "3"}]}]}
            """, Encoding.UTF8);
        FontTuningOverrides.Forget();
        Assert.Equal(3, FontValues.FindNumber(FontValues.HeadingY));
    }

    private Label AddLabel(TextStyle style)
    {
        SceneObject heading = new("Heading");
        Label label = heading.AddComponent(new Label("敵艦", style));
        heading.AddComponent(new LocalisationFontChanges());
        Host.Scenes.Active.Add(heading);
        heading.Transform.LocalPosition = Vector3.Zero;
        return label;
    }
}
