using System.Reflection;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.BattleDialogue;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests;

/// <summary>Loads all content the way the game does, and names everything that is missing or broken.</summary>
public sealed class GameContentTests : IDisposable
{
    private const int MostFramesOfALoad = 600;
    private const int NumOfRanks = 34;
    private const float ThumbnailInPixels = 16;

    private readonly GameHost _host = new();
    private readonly List<string> _problems = [];

    public GameContentTests() => Log.Written += OnLogged;

    public void Dispose()
    {
        Log.Written -= OnLogged;
        _host.Dispose();
    }

    [Fact]
    public void EveryTemplatePictureSoundAndTextIsThere()
    {
        _host.TakeMainThread();
        GameContent.Load(_host);

        CheckTemplates();
        CheckAssets();
        CheckPictures();
        CheckSounds();
        CheckTexts();

        Assert.True(_problems.Count == 0, string.Join(Environment.NewLine, _problems.Distinct()));
    }

    private void CheckTemplates()
    {
        Wait("The hub's stage", PrefabCache.CreatePrefabCacheAsync());
        PrefabCache.StartRemainingStages();
        Wait("The menus' stage", PrefabCache.EnsureAllStagesCompleteAsync());
        Wait("The battle's stage", PrefabCache.EnsureBattleReadyAsync());
        Wait("The shop's stage", PrefabCache.EnsureShopCatalogAsync());

        // No stage loads these.
        Wait("The hulls", Task.WhenAll(StaticPrefabKeys.Hulls.AllKeys.Select(PrefabFactory.GetCruiserPrefabAsync)));
        Wait("The captains", Task.WhenAll(StaticPrefabKeys.CaptainExos.AllKeys.Select(PrefabFactory.GetCaptainExoAsync)));

        Check("The display catalogue", DisplayCatalogProvider.EnsureLoaded);
        _problems.AddRange(StaticData.Variants
            .Where(variant => !variant.IsSpare && !VariantCatalog.HasStats(variant.Index))
            .Select(variant => $"The variants of {variant.Parent} have no statistics."));
    }

    /// <summary>Everything that is registered, whether a key names it or not.</summary>
    private void CheckAssets()
    {
        foreach (string address in _host.Assets.Addresses)
            Check(address, () => Use(_host.Assets.Load<object>(address)));

        static void Use(object asset)
        {
            if (asset is Template template)
                _ = template.Root;

            // A picture is read only when it is first drawn.
            foreach (Sprite picture in asset as IEnumerable<Sprite> ?? (asset is Sprite single ? [single] : []))
                picture.GetRegion(ThumbnailInPixels / Math.Max(picture.Size.X, picture.Size.Y));
        }
    }

    /// <summary>The pictures that the game asks for by an address that it puts together.</summary>
    private void CheckPictures()
    {
        foreach (string address in StaticData.LevelTrashTalk.Concat(StaticData.SideQuestTrashTalk).Select(talk => talk.EnemySpritePath))
            RequireAsset(address);
        for (int rank = 0; rank < NumOfRanks; rank++)
            RequireAsset(SpriteContent.AddressOf($"UI/ScreensScene/DestructionScore/Rank{rank}"));

        foreach (string sky in StaticData.Levels.Select(level => level.SkyMaterialName).Union(StaticData.SideQuests.Select(quest => quest.SkyMaterial)))
            RequireAsset(sky);

        PrefabKeyName[] aircraft =
        [
            PrefabKeyName.Unit_Bomber, PrefabKeyName.Unit_Fighter, PrefabKeyName.Unit_Gunship, PrefabKeyName.Unit_SteamCopter,
            PrefabKeyName.Unit_StratBomber, PrefabKeyName.Unit_SpyPlane, PrefabKeyName.Unit_MissileFighter,
        ];
        foreach (PrefabKeyName name in aircraft)
            Wait($"The frames of {name}", SpriteProvider.GetAircraftSpritesAsync(name));
    }

    private void CheckSounds()
    {
        foreach (SoundKey key in SoundKeysIn(typeof(SoundKeys)))
            RequireAsset(SoundContent.AddressOf($"{key.Type}/{key.Name}"));
    }

    private static IEnumerable<SoundKey> SoundKeysIn(Type type) => type.GetNestedTypes().SelectMany(SoundKeysIn)
        .Concat(type.GetProperties(BindingFlags.Public | BindingFlags.Static).SelectMany(property => property.GetValue(null) switch
        {
            SoundKey key => [key],
            SoundKeyPair pair => [pair.PrimaryKey, pair.SecondaryKey],
            _ => Array.Empty<SoundKey>(),
        }));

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

    private void RequireAsset(string address)
    {
        if (!_host.Assets.Contains(address))
            _problems.Add($"{address} is missing.");
    }

    private void Wait(string what, Task load)
    {
        for (int frame = 0; frame < MostFramesOfALoad && !load.IsCompleted; frame++)
            _host.Advance();
        if (!load.IsCompletedSuccessfully)
            _problems.Add($"{what}: {load.Exception?.InnerException?.Message ?? "the load never ends."}");
    }

    private void Check(string what, Action load)
    {
        try
        {
            load();
        }
        catch (Exception exception)
        {
            _problems.Add($"{what}: {exception.Message}");
        }
    }

    private void OnLogged(LogLine line)
    {
        if (line.Level != LogLevel.Information)
            _problems.Add(line.Text);
    }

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
}
