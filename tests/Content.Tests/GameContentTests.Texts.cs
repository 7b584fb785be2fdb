using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.BattleDialogue;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests;

public sealed partial class GameContentTests
{
    private void CheckTexts()
    {
        _problems.AddRange(typeof(TableName).GetFields()
            .Select(field => (string)field.GetValue(null)!)
            .Where(table => _host.Texts.FindTable(table) is null)
            .Select(table => $"The table {table} is missing."));

        RequireTexts(LocTableCache.CommonTable, CommonKeys());
        RequireTexts(LocTableCache.HecklesTable, StaticData.Heckles.Select(heckle => heckle.StringKeyBase));
        RequireTexts(LocTableCache.StoryTable, StaticData.LevelTrashTalk.Concat(StaticData.SideQuestTrashTalk).SelectMany(KeysOf));
        foreach (string battle in BattlesWithDialogue())
        {
            if (!BattleDialogueDatabase.HasDialogueForBattle(battle))
                _problems.Add($"Nobody speaks in {battle}.");
            RequireTexts(LocTableCache.BattleDialogueTable, BattleDialogueDatabase.GetDialogueForBattle(battle).Select(line => line.LocKey));
        }
    }

    private void RequireTexts(LocTable table, IEnumerable<string> keys) =>
        _problems.AddRange(keys.Where(key => !table.TryGetString(key, out _)).Select(key => $"{table.Name} has no text {key}."));

    // What the catalogue lacks is reported with the templates.
    private static IEnumerable<string> CommonKeys() =>
    [
        .. StaticPrefabKeys.Buildings.AllKeys.SelectMany(
            key => NameAndDescription("Buildables/Buildings/", DisplayCatalogProvider.GetBuilding(key.PrefabPath)?.NameKey)),
        .. StaticPrefabKeys.Units.AllKeys.SelectMany(
            key => NameAndDescription("Buildables/Units/", DisplayCatalogProvider.GetUnit(key.PrefabPath)?.NameKey)),
        .. StaticPrefabKeys.Hulls.AllKeys.SelectMany(
            key => NameAndDescription("Cruisers/", DisplayCatalogProvider.GetHull(key.PrefabPath)?.NameKey)),
        .. StaticData.Captains.SelectMany(captain => new[] { captain.NameStringKeyBase, captain.DescriptionKeyBase }),
        .. StaticData.Bodykits.SelectMany(bodykit => new[] { bodykit.NameStringKeyBase, bodykit.DescriptionKeyBase }),
        .. StaticData.Variants.SelectMany(variant => new[] { variant.VariantNameStringKeyBase, variant.VariantDescriptionStringKeyBase }),
        .. Enumerable.Range(0, NumOfRanks).Select(rank => $"Rank{rank}"),
        .. Enum.GetValues<Difficulty>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<StrategyType>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<BuildingCategory>().Select(EnumKeyCreator.CreateKey),
        .. Enum.GetValues<UnitCategory>().Select(EnumKeyCreator.CreateKey),
    ];

    private static IEnumerable<string> BattlesWithDialogue() =>
    [
        .. StaticData.Levels.Where(level => level.HasCustomDialogue).Select(level => $"LV{level.Num:000}"),
        .. StaticData.SideQuests.Where(quest => quest.HasCustomDialogue).Select(quest => $"SQ{quest.SideLevelNum:000}"),
    ];

    private static string[] NameAndDescription(string root, string? stem) =>
        stem is null ? [] : [$"{root}{stem}Name", $"{root}{stem}Description"];

    private static string[] KeysOf(TrashTalkData talk) =>
        [talk.EnemyNameKey, talk.EnemyTextKey, talk.PlayerTextKey, talk.AppraisalDroneTextKey];
}
