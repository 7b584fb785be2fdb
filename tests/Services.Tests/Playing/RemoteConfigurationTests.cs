using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Localisation;

namespace Ironwake.Services.Tests.Playing;

public sealed class RemoteConfigurationTests : OnlineGameFixture
{
    private static string Rules => $"{string.Join(',', StaticData.GameConfigs.OrderBy(pair => pair.Key))} {StaticData.MinCPUCores} {DataProvider.PendingNews}";

    [Fact]
    public void TheShippedDocumentsChangeNoPayoutAndOpenOnlinePlay()
    {
        Start("a");
        string before = Rules;
        Finish(DataProvider.ApplyRemoteConfig());
        Assert.Equal(before, Rules);
        Assert.Equal((true, SaveVersioning.ApplicationVersion), (DataProvider.RefreshPVPServerStatus(), DataProvider.GetPVPVersion()));
        Assert.Equal("iwqueuname", Game.QueueName);
        Assert.Empty(Warnings);
    }

    [Theory]
    [InlineData("GAME_CONFIG", "{}")]
    [InlineData("GAME_CONFIG", """{ "gameconfigs": {} }""")]
    [InlineData("GAME_CONFIG", """{ "gameconfigs": { "creditmax": -1 } }""")]
    [InlineData("GAME_CONFIG", "[1]")]
    [InlineData("PVP_REQUIREMENTS", """{ "PvPSystemReqs": { "MinCPUCores": 4, "MaxLatency": 1e40 } }""")]
    [InlineData("NEWS_CONFIG", """{ "id": "x", "enabled": true, "locales": 7 }""")]
    public void ADamagedDocumentIsRefusedWithALogLine(string key, string json)
    {
        Start("a");
        string before = Rules;
        Publish(key, json);
        Assert.Equal(before, Rules);
        Assert.Contains(key, Assert.Single(Warnings));
    }

    [Theory]
    [InlineData("Deutsch (de)", "en")]
    [InlineData(null, "de")]
    public void NewsComeInThePlayersLanguageUntilTheyWereSeen(string? chosen, string system)
    {
        Start("a");
        Host.Texts.Select(Locale.FromCode(system));
        DataProvider.SettingsManager.Language = chosen;
        Publish("NEWS_CONFIG", """{ "id": "1", "enabled": true, "locales": { "de": { "title": "Neu", "body": "Ahoi" } } }""");
        Assert.Equal(new NewsItem("1", "Neu", "Ahoi"), DataProvider.PendingNews);

        (Game.LastSeenNewsId, DataProvider.PendingNews) = ("1", null);
        Finish(DataProvider.ApplyRemoteConfig());
        Assert.Null(DataProvider.PendingNews);
        Publish("NEWS_CONFIG", """{ "id": "2", "enabled": true }""");
        Assert.Equal(new NewsItem("2", "Update", ""), DataProvider.PendingNews);
    }

    [Fact]
    public void PricesAndArenasAreReadOnlyWhenSwitchedOn()
    {
        Start("a");
        Publish("ECO_CONFIG", """{ "categories": [{}, {}, {}, { "items": [{ "credits": "7" }] }] }""");
        Publish("PVP_CONFIG", """{ "arenas": [{ "id": "Pond", "prizecoins": 3 }] }""");
        Assert.Equal((350, 10), (StaticData.Variants[0].VariantCredits, StaticData.Arenas.Count));

        DataProvider.UseRemoteEcoConfig = DataProvider.UseRemotePvPConfig = true;
        DataProvider.GetConfigValues();
        Assert.Equal((7, 3), (StaticData.Variants[0].VariantCredits, StaticData.Arenas.Single().PrizeCoins));
    }

    private void Publish(string key, string json)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Server.Options.DataFolder, "configuration")).FullName;
        File.WriteAllText(Path.Combine(folder, $"{key}.json"), json);
        Finish(DataProvider.ApplyRemoteConfig());
    }
}
