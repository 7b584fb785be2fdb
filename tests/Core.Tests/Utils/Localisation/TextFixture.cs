using System.Text.Json;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Utils.Localisation;

/// <summary>A host with string tables that the test writes.</summary>
public abstract class TextFixture : HostFixture
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("ironwake-texts-");

    protected void WriteTable(string language, string table, Dictionary<string, string> texts) =>
        WriteFile(language, table, JsonSerializer.Serialize(texts));

    protected void WriteFile(string language, string table, string content) =>
        File.WriteAllText(Path.Combine(_folder.CreateSubdirectory(language).FullName, table + ".json"), content);

    /// <summary>Makes what was written known and selects a language.</summary>
    protected void Select(string language)
    {
        if (Host.Texts.Locales.Count == 0)
            Host.Texts.AddFolder(_folder.FullName);
        Host.Texts.Select(Host.Texts.Locales.Single(locale => locale.Code == language));
    }

    public override void Dispose()
    {
        base.Dispose();
        _folder.Delete(recursive: true);
    }
}
