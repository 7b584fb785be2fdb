using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Tests;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data.Saving;

public sealed class SaveMigrationTests : HostFixture
{
    private readonly GameModel _game;

    public SaveMigrationTests()
    {
        StaticData.Initialise();
        _game = StaticData.InitialGameModel;
    }

    [Theory]
    [InlineData("6.5.12", 605_012, 651)]
    [InlineData(" 6.5.1+build7", 605_001, 651)]
    [InlineData("7.0.75-beta", 700_075, 707)]
    [InlineData("6.10.3", 610_003, 693)]
    [InlineData("10.2.340", 1_002_340, 1023)]
    [InlineData("6.x", 600_000, 600)]
    [InlineData(null, 0, 0)]
    public void VersionsBecomeNumbers(string? text, int saveVersion, int family)
    {
        Assert.Equal(saveVersion, SaveVersioning.ToSaveVersion(text));
        Assert.Equal(family, SaveVersioning.ToFamilyVersion(saveVersion));
    }

    [Theory]
    [InlineData(3, true, true)]
    [InlineData(9, false, false)]
    [InlineData(-1, false, false)]
    [InlineData(504_000, false, true)]
    [InlineData(649, true, true)]
    [InlineData(604_009, true, true)]
    [InlineData(65_123, true, false)]
    [InlineData(605_000, true, false)]
    [InlineData(799_000, true, false)]
    [InlineData(800_000, false, false)]
    public void VersionsAreToldApart(int saveVersion, bool isPlausibleOnServer, bool isBefore65)
    {
        Assert.Equal(isPlausibleOnServer, SaveVersioning.IsPlausibleCloudSaveVersion(saveVersion));
        Assert.Equal(isBefore65, SaveVersioning.IsBefore65(saveVersion));
    }

    [Fact]
    public void AGameOfTodayStaysAsItIs() =>
        Assert.False(SaveMigrations.ApplyMigrations(_game, SaveVersioning.CurrentSaveVersion));

    [Fact]
    public void RenamedBuildablesAreFoundAgain()
    {
        Add(BuildingCategory.Defence, "AntiShipTurret");
        Add(BuildingCategory.Offence, "Railgun");
        Add(BuildingCategory.Tactical, "teslafield");
        Add(BuildingCategory.Factory, "EngineeringBay2Building");
        Add(BuildingCategory.Ultra, "FromALaterVersion");
        _game.AddUnlockedUnit(new UnitKey(UnitCategory.Naval, "ArchonBattleship"));

        Assert.True(SaveMigrations.ApplyMigrations(_game, SaveVersioning.CurrentSaveVersion));

        Assert.Single(_game.UnlockedBuildings, Buildings.ShipTurret);
        Assert.Empty(_game.UnlockedBuildings.Except(Buildings.AllKeys));
        Assert.Single(_game.UnlockedBuildings, Buildings.DroneStation);
        Assert.Contains(Buildings.LasCannon, _game.UnlockedBuildings);
        Assert.Contains(Units.Mannowar, _game.UnlockedUnits);
        LoadoutItems<BuildingCategory, BuildingKey> buildings = _game.PlayerLoadout.Buildings;
        Assert.DoesNotContain(buildings.GetSelected(BuildingCategory.Tactical), key => key.PrefabName == "teslafield");
        Assert.Contains(Buildings.TeslaField, buildings.GetSelected(BuildingCategory.Defence));
        Assert.Single(buildings.GetSelected(BuildingCategory.Defence), Buildings.ShipTurret);

        void Add(BuildingCategory category, string name)
        {
            _game.AddUnlockedBuilding(new BuildingKey(category, name));
            _game.PlayerLoadout.Buildings.Add(new BuildingKey(category, name));
        }
    }

    [Theory]
    [InlineData(605_000, 3000)]
    [InlineData(605_001, 0)]
    public void VariantsFromBefore651AreRefunded(int version, int refund)
    {
        foreach (int variant in new[] { 1, 2, 3 })
            _game.AddVariant(variant);
        _game.PlayerLoadout.SelectedVariants = [2];

        SaveMigrations.ApplyMigrations(_game, version);

        Assert.Equal((refund, refund), (_game.Credits, _game.CreditsChange));
        Assert.Equal(refund == 0 ? 3 : 0, _game.PurchasedVariants.Count);
        Assert.Equal(refund == 0 ? 1 : 0, _game.PlayerLoadout.SelectedVariants.Count);
    }

    [Fact]
    public void LevelsFromBefore65BecomeSideQuests()
    {
        CompleteLevels(40, Difficulty.Hard);
        _game.AddCompletedSideQuest(new CompletedLevel(0, Difficulty.Normal));

        SaveMigrations.ApplyMigrations(_game, 604_009);

        Assert.Equal(31, _game.NumOfLevelsCompleted);
        Assert.Equal(
            Enumerable.Range(0, 9).Select(id => new CompletedLevel(id, Difficulty.Hard)), _game.CompletedSideQuests);
        Assert.Contains(Hulls.Yeti, _game.UnlockedHulls);
    }

    [Fact]
    public void WhatThePlayerOwnsProvesProgress()
    {
        CompleteLevels(5, Difficulty.Hard);
        _game.AddUnlockedUnit(Units.Fighter);

        SaveMigrations.ApplyMigrations(_game, SaveVersioning.CurrentSaveVersion);

        Assert.Equal(Enumerable.Range(1, 11), _game.CompletedLevels.Select(level => level.LevelNum));
        Assert.Equal(Difficulty.Normal, _game.CompletedLevels[5].HardestDifficulty);
        Assert.Contains(Hulls.Rockjaw, _game.UnlockedHulls);
    }

    [Fact]
    public void AnEditionThatEndsEarlyKeepsNothingFromBeyond()
    {
        FullGame.Complete(_game);
        _game.PlayerLoadout.Hull = Hulls.Megalodon;
        _game.SelectedLevel = 25;
        CampaignCapPolicy.Initialise(20);
        try
        {
            SaveMigrations.ApplyMigrations(_game, SaveVersioning.CurrentSaveVersion);
            Assert.False(SaveMigrations.ApplyMigrations(_game, SaveVersioning.CurrentSaveVersion));
        }
        finally
        {
            CampaignCapPolicy.Initialise();
        }

        Assert.Equal((20, 20, 20), (_game.NumOfLevelsCompleted, _game.SelectedLevel, _game.LastBattleResult!.LevelNum));
        Assert.Equal(Hulls.Trident, _game.PlayerLoadout.Hull);
        Assert.DoesNotContain(Buildings.MLRS, _game.UnlockedBuildings);
        Assert.False(_game.PlayerLoadout.Buildings.IsSelected(Buildings.MLRS));
        Assert.Contains(Buildings.TeslaField, _game.UnlockedBuildings);
    }

    [Fact]
    public void AGameFromBeforeVersion6GetsWhatItDidNotList()
    {
        CompleteLevels(33, Difficulty.Harder);
        _game.AddUnlockedHull(Hulls.Rickshaw);
        _game.AddUnlockedHull(new HullKey("Ark"));
        _game.AddUnlockedBuilding(new BuildingKey(BuildingCategory.Defence, "CoastGuard"));
        _game.PlayerLoadout.Hull = new HullKey("Ark");
        _game.PlayerLoadout.CurrentCaptain = CaptainExos.GetCaptainExoKey(7);
        _game.PlayerLoadout.SelectedBodykit = 5;
        _game.PlayerLoadout.SelectedVariants = [3];
        _game.SaveVersion = 0;
        File.WriteAllBytes(Host.Folder.PathOf("GameModel.iwms"), SavedGameFormat.Write(_game));

        DataProvider.Initialise();

        GameModel game = DataProvider.GameModel;
        Assert.Equal(31, game.NumOfLevelsCompleted);
        Assert.Equal(
            [(0, Difficulty.Harder), (1, Difficulty.Harder), (6, Difficulty.Hard)],
            game.CompletedSideQuests.Select(quest => (quest.LevelNum, quest.HardestDifficulty)).Order());
        Assert.Equal(Hulls.Trident, game.PlayerLoadout.Hull);
        Assert.Equal([0, 7], game.PurchasedExos);
        Assert.Equal([5], game.PurchasedBodykits);
        Assert.Equal(1000, game.Credits);
        Assert.True(game.HasAttemptedTutorial);
        Assert.Empty(Errors);
    }

    private void CompleteLevels(int count, Difficulty difficulty)
    {
        for (int level = 1; level <= count; level++)
            _game.AddCompletedLevel(new CompletedLevel(level, difficulty));
    }
}
