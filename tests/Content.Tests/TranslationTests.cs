using System.Text.RegularExpressions;
using Ironwake.Engine.Localisation;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests;

public sealed class TranslationTests : ContentFixture
{
    [Fact]
    public void EveryLanguageHasTheEnglishKeysAndPlaceholders()
    {
        HashSet<string> english = ListEntries(Host.Texts.Locales[0]);
        Assert.Contains(Host.Texts.Locales, locale => locale.Code == "de");

        string[] faults =
        [
            .. Host.Texts.Locales.SelectMany(locale => (string[])
            [
                .. english.Except(ListEntries(locale)).Select(entry => $"{locale.Code} lacks {entry}"),
                .. ListEntries(locale).Except(english).Select(entry => $"Only {locale.Code} has {entry}"),
            ]),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    private static string PlaceholdersOf(string text) => string.Concat(Regex.Matches(text, @"\{[^}]*\}").Select(match => match.Value).Order());

    /// <summary>Table, key and placeholders of every text.</summary>
    private HashSet<string> ListEntries(Locale locale) =>
    [
        .. typeof(TableName).GetFields()
            .Select(field => Host.Texts.FindTable((string)field.GetValue(null)!, locale))
            .OfType<StringTable>()
            .SelectMany(table => table.Texts.Select(text => $"{table.Name}: {text.Key} {PlaceholdersOf(text.Value)}")),
    ];
}
