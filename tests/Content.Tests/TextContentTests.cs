using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies.Helper;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests;

public sealed class TextContentTests
{
    [Fact]
    public void EverythingInTheCatalogueHasItsTexts()
    {
        using GameHost host = new();
        GameContent.Load(host);

        string[] missing =
        [
            .. Missing(LocTableCache.CommonTable, CommonKeys()),
            .. Missing(LocTableCache.HecklesTable, StaticData.Heckles.Select(heckle => heckle.StringKeyBase)),
            .. Missing(LocTableCache.StoryTable, StaticData.LevelTrashTalk.Concat(StaticData.SideQuestTrashTalk).SelectMany(KeysOf)),
        ];

        Assert.True(missing.Length == 0, string.Join(Environment.NewLine, missing));
    }

    private static IEnumerable<string> Missing(LocTable table, IEnumerable<string> keys) =>
        keys.Where(key => !table.TryGetString(key, out _));

    private static IEnumerable<string> CommonKeys() =>
    [
        .. NamesIn(typeof(StaticPrefabKeys.Buildings)).SelectMany(name => NameAndDescription("Buildables/Buildings/", name)),
        .. NamesIn(typeof(StaticPrefabKeys.Units)).SelectMany(name => NameAndDescription("Buildables/Units/", name)),
        .. Enum.GetValues<HullType>().Where(hull => hull != HullType.None).SelectMany(hull => NameAndDescription("Cruisers/", $"{hull}")),
        .. StaticData.Captains.SelectMany(captain => new[] { captain.NameStringKeyBase, captain.DescriptionKeyBase }),
        .. StaticData.Bodykits.SelectMany(bodykit => new[] { bodykit.NameStringKeyBase, bodykit.DescriptionKeyBase }),
        .. StaticData.Variants.Where(variant => !variant.IsSpare)
            .SelectMany(variant => new[] { variant.VariantNameStringKeyBase, variant.VariantDescriptionStringKeyBase }).Distinct(),
        .. Enum.GetValues<Difficulty>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<StrategyType>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<BuildingCategory>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<UnitCategory>().Select(EnumKeyCreator.CreateKey),
    ];

    private static IEnumerable<string> NamesIn(Type keys) =>
        keys.GetProperties().Select(key => key.Name).Where(name => name != "AllKeys");

    private static string[] NameAndDescription(string root, string name) => [$"{root}{name}Name", $"{root}{name}Description"];

    private static string[] KeysOf(TrashTalkData talk) =>
        [talk.EnemyNameKey, talk.EnemyTextKey, talk.PlayerTextKey, talk.AppraisalDroneTextKey];
}
