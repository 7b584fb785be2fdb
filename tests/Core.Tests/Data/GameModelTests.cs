using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data;

public sealed class GameModelTests
{
    private readonly GameModel _game;

    public GameModelTests()
    {
        StaticData.Initialise();
        _game = StaticData.InitialGameModel;
    }

    [Fact]
    public void WhatCanNoLongerBeChosenStaysInItsMenu()
    {
        (BuildingKey gun, UnitKey bomber) = (StaticPrefabKeys.Buildings.Artillery, StaticPrefabKeys.Units.Bomber);
        Loadout loadout = new(StaticPrefabKeys.Hulls.Trident, [gun], [bomber]);

        loadout.RemoveBuilding(gun);
        loadout.RemoveUnit(bomber);

        Assert.Equal((0, 0), (loadout.Buildings.Selectable.Count, loadout.Units.Selectable.Count));
        Assert.True(loadout.Buildings.IsSelected(gun) && loadout.Units.IsSelected(bomber));
    }

    [Fact]
    public void EveryNewPlayerStartsAfresh()
    {
        _game.PlayerLoadout.Hull = Hulls.Raptor;
        _game.AddUnlockedHull(Hulls.Raptor);

        GameModel other = StaticData.InitialGameModel;
        Assert.Same(Hulls.Trident, other.PlayerLoadout.Hull);
        Assert.Equal([Hulls.Trident], other.UnlockedHulls);
        Assert.Equivalent(
            StaticData.GetBuildingsUnlockedInLevel(1), other.PlayerLoadout.Buildings.SelectedByCategory.Values.SelectMany(keys => keys), strict: true);
        Assert.Equal(3, other.PlayerLoadout.CurrentHeckles.Intersect(other.PurchasedHeckles).Count());
        Assert.Equal((50, 0), (other.Coins, other.Credits));
        Assert.Equal(701_000, other.SaveVersion);
    }

    [Fact]
    public void ValuesOutOfBoundsAreBroughtBack()
    {
        _game.SelectedLevel = 41;
        _game.SelectedPvPLevel = 9;
        _game.SelectedSideQuestID = -1;
        _game.BattleWinScore = -5;
        _game.ActiveQuickLoadoutSlot = 7;

        Assert.Equal((40, 8, 0), (_game.SelectedLevel, _game.SelectedPvPLevel, _game.SelectedSideQuestID));
        Assert.Equal(0, _game.BattleWinScore);
        Assert.Equal(0, _game.ActiveQuickLoadoutSlot);
    }

    [Fact]
    public void TheHardestVictoryStays()
    {
        foreach (Difficulty difficulty in new[] { Difficulty.Normal, Difficulty.Harder, Difficulty.Hard })
        {
            _game.AddCompletedLevel(new CompletedLevel(1, difficulty));
            _game.AddCompletedSideQuest(new CompletedLevel(3, difficulty));
        }

        Assert.Equal([new CompletedLevel(1, Difficulty.Harder)], _game.CompletedLevels);
        Assert.Equal([new CompletedLevel(3, Difficulty.Harder)], _game.CompletedSideQuests);
        Assert.True(_game.IsSideQuestCompleted(3));
        Assert.Equal(2, new LockedInformation(_game).NumOfLevelsUnlocked);
    }

    [Fact]
    public void WhatIsLockedIsCountedByCategory()
    {
        LockedInformation locked = new(_game);
        Assert.Equal(
            (33, 6, 9),
            (locked.NumOfLockedHulls, locked.NumOfLockedBuildings(BuildingCategory.Factory), locked.NumOfLockedUnits(UnitCategory.Aircraft)));

        _game.AddUnlockedUnit(StaticPrefabKeys.Units.Fighter);
        Assert.Equal((8, 10), (locked.NumOfLockedUnits(UnitCategory.Aircraft), locked.NumOfLockedUnits(UnitCategory.Naval)));
    }

    [Fact]
    public void WhatWasBoughtIsOwnedOnceAndCanBeTakenBack()
    {
        (Action<int> Add, Action<int> Remove, List<int> Owned)[] shelves =
        [
            (_game.AddExo, _game.RemoveExo, _game.PurchasedExos),
            (_game.AddHeckle, _game.RemoveHeckle, _game.PurchasedHeckles),
            (_game.AddBodykit, _game.RemoveBodykit, _game.PurchasedBodykits),
            (_game.AddVariant, _game.RemoveVariant, _game.PurchasedVariants),
        ];
        foreach ((Action<int> add, Action<int> remove, List<int> owned) in shelves)
        {
            int[] before = [.. owned];
            add(999);
            add(999);
            Assert.Equal([.. before, 999], owned);
            remove(999);
            Assert.Equal(before, owned);
        }
    }

    [Fact]
    public void EveryVictoryUnlocksSomethingOnce()
    {
        for (int level = 1; level <= StaticData.LastLevelWithLoot; level++)
            Assert.NotEmpty(StaticData.GetLevelLoot(level).Items);
        for (int sideQuest = 0; sideQuest < StaticData.NUM_OF_SIDEQUESTS; sideQuest++)
        {
            PrefabKey prize = Assert.Single(StaticData.GetSideQuestLoot(sideQuest).Items).ItemKey;
            Assert.True(prize is HullKey
                || prize is BuildingKey building && StaticData.BuildingSideQuest(building) == sideQuest
                || prize is UnitKey unit && StaticData.UnitUnlockSideQuest(unit) == sideQuest);
        }

        Assert.Equal(
            ["AlphaSpace", "FirecrackerVLS"],
            StaticData.GetLevelLoot(39).Items.Select(item => item.ItemKey.PrefabName));

        foreach (var item in StaticData.GetLevelLoot(39).Items.Concat(StaticData.GetLevelLoot(39).Items))
            item.UnlockItem(_game);

        Assert.Equal([Hulls.AlphaSpace], _game.NewHulls.Items);
        Assert.Equal([Buildings.FirecrackerVLS], _game.NewBuildings.Items);
        Assert.True(_game.PlayerLoadout.Buildings.IsSelected(Buildings.FirecrackerVLS));
        Assert.Same(Hulls.Trident, _game.PlayerLoadout.Hull);
    }

    [Fact]
    public void AFullMenuTakesNoMore()
    {
        LoadoutItems<BuildingCategory, BuildingKey> buildings = new(
            StaticData.BuildingKeys.Where(key => key != Buildings.CIWS));
        buildings.TrimSelection();
        buildings.Add(Buildings.CIWS);

        List<BuildingKey> defences = buildings.GetSelectable(BuildingCategory.Defence);
        Assert.Contains(Buildings.CIWS, defences);
        Assert.Equal(defences.Take(5), buildings.GetSelected(BuildingCategory.Defence));
    }

    [Fact]
    public void TheFirstVariantThatFitsCounts()
    {
        // 4 is for a unit, 128 is a spare, 19 and 97 are both for Artillery.
        _game.PlayerLoadout.SelectedVariants = [4, 128, 9999, 97, 19, 97];
        _game.PlayerLoadout.ValidateSelectedBuildables();

        Assert.Equal([4, 128, 97, 19], _game.PlayerLoadout.SelectedVariants);
        Assert.Equal(97, _game.PlayerLoadout.GetSelectedBuildingVariantIndex("artillery"));
        Assert.Equal(-1, _game.PlayerLoadout.GetSelectedUnitVariantIndex("Artillery"));
        Assert.Equal(4, _game.PlayerLoadout.GetSelectedUnitVariantIndex("SteamCopter"));
        Assert.Equal(-1, _game.PlayerLoadout.GetSelectedBuildingVariantIndex("GatlingMortar"));
    }

    [Theory]
    [InlineData("Artillery", "Power", 19)]
    [InlineData(" artillery ", "striker", 19)]
    [InlineData("Artillery", "damaging", -1)]
    [InlineData("Broadsides", "UltraHardened", 320)]
    [InlineData("Artillery", " ", -1)]
    public void VariantsAreFoundByAnyNameOfTheirKind(string buildable, string type, int expected)
    {
        Assert.Equal(expected >= 0, VariantLookup.TryGetVariantIndexForBuildable(buildable, type, out int index));
        Assert.Equal(expected, index);
    }

    [Fact]
    public void AQuickLoadoutComesBackWithoutWhatIsLocked()
    {
        _game.AddVariant(4);
        _game.PlayerLoadout.SelectedVariants = [4];
        LoadoutPresetService.SaveCurrentLoadoutToSlot(_game, 2);
        LoadoutPreset preset = _game.GetQuickLoadoutPreset(2)!;
        preset.BuildingsToCategories!["Tactical"]["TeslaField"] = "Tactical";
        preset.VariantIndices = [4, 4, 9];
        preset.CaptainPrefabName = "CaptainExo012";
        preset.HeckleIndices = [];

        Assert.Equal(LoadoutPresetApplyResult.Success, LoadoutPresetService.TryApplySlot(_game, 2, out int skipped));
        Assert.Equal(3, skipped);
        Assert.Equal([4], _game.PlayerLoadout.SelectedVariants);
        Assert.Equal("CaptainExo000", _game.PlayerLoadout.CurrentCaptain.PrefabName);
        Assert.Equal([0, 1, 2], _game.PlayerLoadout.CurrentHeckles);

        _game.AddUnlockedBuilding(Buildings.TeslaField);
        LoadoutPresetService.TryApplySlot(_game, 2, out _);
        Assert.Contains(Buildings.TeslaField, _game.PlayerLoadout.Buildings.GetSelected(BuildingCategory.Defence));
        Assert.Empty(_game.PlayerLoadout.Buildings.GetSelected(BuildingCategory.Tactical));
    }

    [Fact]
    public void AQuickLoadoutThatCannotBeUsedChangesNothing()
    {
        Loadout before = _game.PlayerLoadout;
        _game.SetQuickLoadoutPreset(1, new LoadoutPreset { HullPrefabName = "Raptor" });

        Assert.Equal(LoadoutPresetApplyResult.HullNotUnlocked, LoadoutPresetService.TryApplySlot(_game, 1, out _));
        Assert.Equal(LoadoutPresetApplyResult.EmptySlot, LoadoutPresetService.TryApplySlot(_game, 3, out _));
        Assert.Equal(LoadoutPresetApplyResult.InvalidPreset, LoadoutPresetService.TryApplySlot(_game, 5, out _));
        Assert.Same(before, _game.PlayerLoadout);
    }

    [Fact]
    public void AnalyticsHearOfTheLastBattleAndOfTheLastSkirmishsDifficulty()
    {
        Assert.Equal(
            ["LEVELS", "start", -1, 2, 0, false, true, 0, 0L, 0L, false],
            _game.Analytics("LEVELS", "start", lastSkirmishResult: true).Values);

        _game.LastBattleResult = new BattleResult(7, WasVictory: true);
        _game.Skirmish = new SkirmishModel(Difficulty.Harder, false, Hulls.Trident, true, Hulls.Raptor, false, StrategyType.Rush, 3);
        OrderedDictionary<string, object> summary = _game.Analytics("SKIRMISH", "end", lastSkirmishResult: false);
        Assert.Equal((3, 7, true), (summary["campaign_Difficulty"], summary["lastCampaign_Level"], summary["lastCampaign_Result"]));
    }
}
