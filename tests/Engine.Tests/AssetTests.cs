using Ironwake.Engine.Assets;
using Ironwake.Engine.Storage;

namespace Ironwake.Engine.Tests;

public sealed class AssetTests : HostFixture
{
    [Fact]
    public void ALoadEndsOnALaterTurnAndSharesTheAsset()
    {
        int made = 0;
        Host.Assets.Register("Sprites/Ship", () => $"ship {++made}");

        AssetHandle<string> first = Host.Assets.LoadAsync<string>("Sprites/Ship");
        AssetHandle<string> second = Host.Assets.LoadAsync<string>("Sprites/Ship");
        Assert.Equal(AssetStatus.Loading, first.Status);
        Host.Advance();

        Assert.Same(first.Result, second.Result);
        Assert.Same(first.Result, Host.Assets.Load<string>("Sprites/Ship"));
    }

    [Fact]
    public void AFailedLoadTellsAMissingAssetFromABrokenOne()
    {
        Host.Assets.Register<string>("Broken", () => throw new InvalidDataException("no ship"));
        AssetHandle<string> broken = Host.Assets.LoadAsync<string>("Broken");
        AssetHandle<string> missing = Host.Assets.LoadAsync<string>("../../etc/passwd");
        Host.Advance();

        Assert.IsType<InvalidDataException>(broken.Error);
        Assert.IsType<UnknownAssetException>(missing.Error);
    }

    [Fact]
    public void TablesAreReadByLanguage()
    {
        string folder = Path.Combine(Host.Folder.Path, "Strings");
        Directory.CreateDirectory(Path.Combine(folder, "de"));
        Directory.CreateDirectory(Path.Combine(folder, "en"));
        File.WriteAllText(Path.Combine(folder, "de", "Common.json"), """{ "Yes": "Ja" }""");
        File.WriteAllText(Path.Combine(folder, "en", "Common.json"), """{ "Yes": "Yes" /* plain */ }""");

        Host.Texts.AddFolder(folder);

        Assert.Equal(["English (en)", "German (de)"], Host.Texts.Locales.Select(locale => locale.Name));
        Assert.Equal("Ja", Host.Texts.FindTable("Common", Host.Texts.Locales[1])?.Find("Yes"));
        Assert.Null(Host.Texts.FindTable("Story"));
    }

    [Fact]
    public void PreferencesOutlastTheRunAndSurviveABrokenFile()
    {
        PersistentFolder folder = new(Path.Combine(Host.Folder.Path, "player"));
        Preferences first = new(folder);
        first.Set("PLAYED", 3);
        first.Save();
        Assert.Equal(3, new Preferences(folder).GetNumber("PLAYED"));

        File.WriteAllText(folder.PathOf("preferences.json"), "{ \"PLAYED\": ");
        Assert.False(new Preferences(folder).Has("PLAYED"));
        Assert.Single(Errors);
    }

    [Theory]
    [InlineData("../save")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void NoNameLeadsOutOfTheFolder(string name) =>
        Assert.Throws<ArgumentException>(() => Host.Folder.PathOf(name));
}
