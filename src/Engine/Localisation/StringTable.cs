namespace Ironwake.Engine.Localisation;

/// <summary>The texts of one table in one language, by key.</summary>
public sealed class StringTable(string name, IReadOnlyDictionary<string, string> texts)
{
    public string Name { get; } = name;

    public IReadOnlyDictionary<string, string> Texts { get; } = texts;

    public string? Find(string key) => Texts.GetValueOrDefault(key);
}
