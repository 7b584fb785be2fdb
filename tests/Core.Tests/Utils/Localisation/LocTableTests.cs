using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Utils.Localisation;

namespace Ironwake.Tests.Utils.Localisation;

public sealed class LocTableTests : TextFixture
{
    [Theory]
    [InlineData("Title", "Iron and salt")]
    [InlineData("", "")]
    [InlineData("Subtitle", "Subtitle is Not localised in English (en) yet")]
    [InlineData("Blank", "Blank is Not localised in English (en) yet")]
    public void AMissingTextSaysSo(string key, string shown)
    {
        WriteTable("en", TableName.Common, new() { ["Title"] = "Iron and salt", ["Blank"] = " " });
        Select("en");

        Assert.Equal(shown, LocTableCache.CommonTable.GetString(key));
        Assert.Equal(shown == "Iron and salt" ? shown : "Fallback", LocTableCache.GetCommon(key, "Fallback"));
    }

    [Fact]
    public void ADamagedTableIsReportedOnceAndShowsMarkers()
    {
        WriteFile("en", TableName.Story, "{ \"Title\": ");
        Select("en");

        Assert.Contains("Not localised", LocTableCache.StoryTable.GetString("Title"));
        Assert.Contains("Not localised", LocTableCache.StoryTable.GetString("Title"));
        Assert.Single(Errors);
    }

    [Fact]
    public void ReleasedTablesAreReadAgain()
    {
        WriteTable("en", TableName.Heckles, new() { ["Heckle000"] = "Is that a raft?" });
        Select("en");
        Assert.Equal("Is that a raft?", LocTableCache.HecklesTable.GetString("Heckle000"));

        WriteTable("en", TableName.Heckles, new() { ["Heckle000"] = "Nice raft." });
        LocTableCache.ReleaseAll();
        Assert.Equal("Nice raft.", LocTableCache.HecklesTable.GetString("Heckle000"));
    }

    [Fact]
    public void TheChosenLanguageIsUsedIfThereIsOne()
    {
        string key = EnumKeyCreator.CreateKey(Difficulty.Hard);
        WriteTable("en", TableName.Common, new() { [key] = "Hard" });
        WriteTable("de", TableName.Common, new() { [key] = "Schwer" });
        Select("en");

        DataProvider.Initialise();
        DataProvider.SettingsManager.Language = "German (de)";
        Assert.Same(LocTableCache.PreloadStartupAsync(), LocTableCache.PreloadStartupAsync());
        Assert.Equal("Schwer", LocTableCache.CommonTable.GetString("Enums/Difficulty/Hard"));

        LocTableCache.SelectLanguage("Klingon (tlh)");
        Assert.Equal("Schwer", LocTableCache.CommonTable.GetString("Enums/Difficulty/Hard"));
    }
}
