using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene;

/// <summary>Sets up a battle of the player's own choosing, and remembers the choices for the next visit.</summary>
public sealed class SkirmishScreenController : ScreenController
{
    private const int ManOfWarLevel = 15;
    private const int DerivozaLevel = 31;
    private const int FortressPrimeSideQuest = 23;

    /// <summary>In the lists of hulls and strategies, the random entry comes before the others.</summary>
    private const int RandomIndex = 0;

    private readonly StrategyType[] _strategies = Enum.GetValues<StrategyType>();
    private HullKey[] _unlockedHulls = [];
    private HullKey[] _playableHulls = [];

    public required CanvasGroupButton BattleButton { get; init; }

    public required CanvasGroupButton HomeButton { get; init; }

    public required DifficultyDropdown DifficultyDropdown { get; init; }

    public required StringDropdown StrategyDropdown { get; init; }

    public required StringDropdown PlayerCruiserDropdown { get; init; }

    public required StringDropdown AICruiserDropdown { get; init; }

    public required SkirmishCruiserPreview PlayerPreview { get; init; }

    public required SkirmishCruiserPreview AIPreview { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    private static SkirmishModel? Skirmish => Game.Skirmish;

    public static string GetHullDisplayName(HullKey? hull)
    {
        if (hull is null)
            return "";
        if (DisplayCatalogProvider.GetHullLocalizedName(hull) is { Length: > 0 } name)
            return name;

        return PrefabFactory.TryGetCruiserPrefab(hull, out Cruiser? cruiser) ? cruiser.Name : hull.PrefabName;
    }

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        _unlockedHulls = [.. Game.UnlockedHulls];
        _playableHulls = [.. _unlockedHulls.Union(FindBeatenBosses())];

        BattleButton.Initialise(soundPlayer, Battle, this);
        HomeButton.Initialise(soundPlayer, Home, this);

        DifficultyDropdown.Initialise(FindDefaultDifficulty());
        InitialiseStrategyDropdown();
        InitialiseCruiserDropdown(PlayerCruiserDropdown, FindDefaultPlayerCruiser());
        InitialiseCruiserDropdown(AICruiserDropdown, FindDefaultAICruiser());
    }

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        ShowCruisers();
    }

    public void Battle()
    {
        ApplicationModel.Mode = GameMode.Skirmish;
        SaveSkirmishSettings();
        _screensSceneGod.LoadBattleScene();
    }

    public void Home()
    {
        SaveSkirmishSettings();
        _screensSceneGod.GotoHubScreen();
    }

    public override void Cancel() => Home();

    private static IEnumerable<HullKey> FindBeatenBosses()
    {
        if (Game.NumOfLevelsCompleted >= ManOfWarLevel)
            yield return StaticPrefabKeys.Hulls.ManOfWarBoss;
        if (Game.NumOfLevelsCompleted >= DerivozaLevel)
            yield return StaticPrefabKeys.Hulls.DerivozaBoss;
        if (Game.IsSideQuestCompleted(FortressPrimeSideQuest))
            yield return StaticPrefabKeys.Hulls.FortressPrime;
    }

    private static Difficulty FindDefaultDifficulty() => Skirmish?.Difficulty ?? DataProvider.SettingsManager.AIDifficulty;

    private static string? FindDefaultPlayerCruiser() =>
        Skirmish is { WasRandomPlayerCruiser: false } stored ? GetHullDisplayName(stored.PlayerCruiser) : null;

    private static string? FindDefaultAICruiser() =>
        Skirmish is { WasRandomAICruiser: false } stored ? GetHullDisplayName(stored.AICruiser) : null;

    private static string GetStrategyName(StrategyType strategy) => LocTableCache.CommonTable.GetString(EnumKeyCreator.CreateKey(strategy));

    /// <param name="chosen">Nothing for the random entry.</param>
    private static void Fill(StringDropdown dropdown, IEnumerable<string> entries, string? chosen) =>
        dropdown.Initialise(entries.Prepend(LocTableCache.ScreensSceneTable.GetString("UI/SkirmishScreen/RandomDropdownEntry")), chosen);

    private static DropdownResult<T> GetSelected<T>(StringDropdown dropdown, T[] listed, T[] drawnFrom) =>
        dropdown.SelectedIndex > RandomIndex
            ? new DropdownResult<T>(WasRandom: false, listed[dropdown.SelectedIndex - 1])
            : new DropdownResult<T>(WasRandom: true, RandomGenerator.RandomItem(drawnFrom));

    private void InitialiseStrategyDropdown() => Fill(
        StrategyDropdown, _strategies.Select(GetStrategyName), Skirmish is { WasRandomStrategy: false } stored ? GetStrategyName(stored.AIStrategy) : null);

    private void InitialiseCruiserDropdown(StringDropdown dropdown, string? defaultCruiser)
    {
        Fill(dropdown, _playableHulls.Select(GetHullDisplayName), defaultCruiser);

        // The drop-down is a part of this screen, and goes with it.
        dropdown.SelectionChanged += (_, _) => ShowCruisers();
    }

    /// <summary>Chance never picks a boss.</summary>
    private DropdownResult<HullKey> GetSelectedCruiser(StringDropdown dropdown) => GetSelected(dropdown, _playableHulls, _unlockedHulls);

    private DropdownResult<StrategyType> GetSelectedStrategy() => GetSelected(StrategyDropdown, _strategies, _strategies);

    private void ShowCruisers()
    {
        Loadout loadout = Game.PlayerLoadout;
        HullKey? playerHull = FindChosen(PlayerCruiserDropdown);
        PlayerPreview.Show(playerHull, loadout.Hull.Equals(playerHull) ? BackgroundCruisersController.ResolveBodykit(loadout.SelectedBodykit) : null);
        AIPreview.Show(FindChosen(AICruiserDropdown));

        HullKey? FindChosen(StringDropdown dropdown) => _playableHulls.ElementAtOrDefault(dropdown.SelectedIndex - 1);
    }

    private void SaveSkirmishSettings()
    {
        int backgroundLevelNum = RandomGenerator.Range(1, StaticData.NUM_OF_LEVELS);
        DropdownResult<HullKey> player = GetSelectedCruiser(PlayerCruiserDropdown);
        DropdownResult<HullKey> enemy = GetSelectedCruiser(AICruiserDropdown);
        DropdownResult<StrategyType> strategy = GetSelectedStrategy();
        Game.Skirmish = new SkirmishModel(
            DifficultyDropdown.Difficulty, player.WasRandom, player.Result, enemy.WasRandom, enemy.Result, strategy.WasRandom, strategy.Result,
            backgroundLevelNum);
        DataProvider.SaveGame();
    }
}

/// <summary>What a drop-down with a random entry stands for.</summary>
/// <param name="Result">The one that was drawn, if it was left to chance.</param>
public readonly record struct DropdownResult<T>(bool WasRandom, T Result);

/// <summary>Shows the cruiser that is chosen for one side of a skirmish, or a sign on any that chance will choose it.</summary>
public sealed class SkirmishCruiserPreview(IHullPicture hullPicture, SceneObject randomSign)
{
    /// <param name="hull">Nothing for a random one.</param>
    public void Show(HullKey? hull, Bodykit? bodykit = null)
    {
        hullPicture.Show(hull ?? StaticPrefabKeys.Hulls.Trident, bodykit);
        randomSign.IsActive = hull is null;
    }
}
