using System.Text.RegularExpressions;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.PvP.Matchplay;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data;

public sealed class StaticDataTests
{
    public StaticDataTests() => StaticData.Reset();

    [Fact]
    public void RowsStandAtThePlaceThatTheirNumberNames()
    {
        Assert.Equal(Enumerable.Range(1, StaticData.NUM_OF_LEVELS), StaticData.Levels.Select(level => level.Num));
        Assert.Equal(
            Enumerable.Range(0, StaticData.NUM_OF_SIDEQUESTS), StaticData.SideQuests.Select(quest => quest.SideLevelNum));
        Assert.Equal(Enumerable.Range(0, 378), StaticData.Variants.Select(variant => variant.Index));
        Assert.Equal(Enum.GetValues<Map>().Select(map => (int)map + 1), StaticData.PvPLevels.Values.Select(level => level.Num));
        Assert.Equal(StaticData.Levels.Count + 1, StaticData.LevelBackgrounds.Count);
        Assert.Equal(StaticData.SideQuests.Count, StaticData.SideQuestBackgrounds.Count);
    }

    [Theory]
    [InlineData("Levels", "\"Raptor\"", "\"Cog\"", "Levels.json at $.levels[0].hull: \"Cog\" is no hull")]
    [InlineData("Levels", "\"num\": 2", "\"num\": 3", "Levels.json: \"levels[1].num\" must be 2")]
    [InlineData("SideQuests", "\"Boom\"", "\"Bloom\"", "SideQuests.json at $.sideQuests[1]: \"buildOrder\" must be in BuildOrders.json")]
    [InlineData("BuildOrders", "\"3 DroneStation\"", "\"3 Dronestation\"", "BuildOrders.json at $.buildOrders.Balanced: \"Dronestation\" is no building")]
    [InlineData("Shop", "\"Sniper\"", "\"Snipper\"", "Variants.json: \"variants[39].kind\" must")]
    public void AFaultIsNamedWithFileAndField(string name, string sound, string faulty, string message)
    {
        string file = Path.Combine(AppContext.BaseDirectory, "Content", "Rows", "Catalogue", $"{name}.json");
        string text = File.ReadAllText(file);
        try
        {
            File.WriteAllText(file, new Regex(Regex.Escape(sound)).Replace(text, faulty, 1));
            Assert.StartsWith($"Catalogue/{message}", Assert.Throws<InvalidDataException>(StaticData.Reset).Message);
        }
        finally
        {
            File.WriteAllText(file, text);
            StaticData.Reset();
        }
    }

    [Fact]
    public void ShopPricesAddUp()
    {
        Assert.Equal(51, StaticData.Captains.Count);
        Assert.Equal(24_070, StaticData.Captains.Sum(captain => captain.Cost));
        Assert.Equal(59, StaticData.Bodykits.Count);
        Assert.Equal(1_052_579, StaticData.Bodykits.Sum(bodykit => bodykit.Cost));
        Assert.Equal(280 * 15, StaticData.Heckles.Sum(heckle => heckle.Cost));
        Assert.Equal(267_750, StaticData.Variants.Sum(variant => variant.VariantCredits));
        Assert.Equal([128, 288, 289, 290, 291], StaticData.Variants.Where(variant => variant.IsSpare).Select(variant => variant.Index));
    }

    [Fact]
    public void ANewGameAndLootKeepTheOrderOfTheUnlocks()
    {
        BuildingKey[] firstBuildings =
        [
            Buildings.AirFactory, Buildings.NavalFactory, Buildings.DroneStation, Buildings.ShipTurret,
            Buildings.AirTurret, Buildings.Artillery,
        ];
        Assert.Equal(firstBuildings, StaticData.GetBuildingsUnlockedInLevel(1).Intersect(firstBuildings));
        Assert.Equal([Units.Bomber, Units.AttackBoat], StaticData.GetUnitsUnlockedInLevel(1));
        Assert.Equal([Hulls.Trident], StaticData.GetHullsUnlockedInLevel(1));
        Assert.Equal([Buildings.RailCannon], StaticData.GetBuildingsUnlockedInLevel(StaticData.NUM_OF_LEVELS + 1));
        Assert.DoesNotContain(Buildings.GlobalBooster, StaticData.BuildingsUnlockedBeforeLevel(StaticData.NUM_OF_LEVELS));
    }

    [Fact]
    public void AnItemWithoutALevelIsToldFromOneThatNoLevelUnlocks()
    {
        Assert.Equal(95, StaticData.TryGetBuildingUnlockLevel(Buildings.GlobalBooster));
        Assert.Equal(-1, StaticData.TryGetUnitUnlockLevel(Units.TreasureShip));
        Assert.Equal(-1, StaticData.TryGetHullUnlockLevel(Hulls.FortressPrime));
        Assert.Equal(-1, StaticData.TryGetHullUnlockLevel(null));
        Assert.Throws<KeyNotFoundException>(() => StaticData.UnitUnlockLevel(Units.TreasureShip));
    }

    [Fact]
    public void TauntsAreFoundByLevelNumber()
    {
        Assert.Equal("level1/name", StaticData.LevelTrashTalk[0].EnemyNameKey);
        Assert.Equal("level1/name", StaticData.LevelTrashTalk[1].EnemyNameKey);
        Assert.Equal("level40/DroneText", StaticData.LevelTrashTalk[40].AppraisalDroneTextKey);
        Assert.Equal(13, StaticData.LevelTrashTalk.Count(talk => talk.PlayerTalksFirst));
        Assert.True(StaticData.LevelTrashTalk[39].PlayerTalksFirst);
        Assert.EndsWith("/Exoskeleton05Derivoza.png", StaticData.LevelTrashTalk[5].EnemySpritePath);
        Assert.Equal("sideQuest3/EnemyText", StaticData.SideQuestTrashTalk[3].EnemyTextKey);
    }

    [Theory]
    [InlineData("CaptainExo007", 7)]
    [InlineData("captainexo12", 12)]
    [InlineData("CaptainExo051", 0)]
    [InlineData("CaptainExo-1", 0)]
    [InlineData("Exo7", 0)]
    public void ACaptainsNumberIsReadFromTheKey(string name, int id) =>
        Assert.Equal(id, StaticData.GetCaptainIdFromExoKey(new CaptainExoKey(name)));

    [Fact]
    public void EveryVariantHasATemplateAndSomeBuildablesOneOfTheirOwn()
    {
        Assert.All(
            StaticData.Variants.Where(variant => !variant.IsSpare),
            variant => StaticData.GetVariantTemplate(variant.VariantNameStringKeyBase));

        Assert.Equal(1.5f, StaticData.GetVariantTemplate("Ultra", "StratBomber").VelocityMultiplier);
        Assert.Same(StaticData.VariantTemplates["Ultra"], StaticData.GetVariantTemplate("Ultra", "Fighter"));
        Assert.Equal("Hardened", StaticData.GetVariantTemplate("UltraHardened").Name);
        Assert.Throws<ArgumentException>(() => StaticData.GetVariantTemplate("Golden"));
    }

    [Fact]
    public void TheLastLevelFollowsTheEdition()
    {
        CampaignCapPolicy.Initialise(10);
        try
        {
            Assert.Equal(10, StaticData.MaxCampaignLevel);
            Assert.True(CampaignCapPolicy.IsAtCap(10));
        }
        finally
        {
            CampaignCapPolicy.Initialise();
        }
        Assert.Equal(40, StaticData.MaxCampaignLevel);
    }

    [Fact]
    public void FixedTauntsComeRoundAgain()
    {
        HeckleConfig config = new() { SpecificHeckleIndices = [5, 9] };
        int cursor = 0;
        Assert.Equal([5, 9, 5], Enumerable.Range(0, 3).Select(_ => config.GetNextHeckleIndex(ref cursor)).ToList());
        Assert.InRange(StaticData.DefaultHeckleConfig.GetNextHeckleIndex(ref cursor), 0, 279);
        Assert.Equal(3, cursor);
    }

    [Theory]
    [InlineData(int.MinValue, 0)]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(100, 98)]
    [InlineData(2000, 1264)]
    [InlineData(int.MaxValue, 2000)]
    public void CreditsForKillsLevelOff(int raw, int capped) =>
        Assert.Equal(capped, PveKillCredits.ApplySoftCap(raw));

    [Theory]
    [InlineData(4, 2400, true)]
    [InlineData(2, 2400, false)]
    [InlineData(4, 1500, false)]
    [InlineData(1, 0, true)]
    public void AHostIsBetterThanTheLeastOrUnknown(int numOfCores, int frequencyInMHz, bool mayHost)
    {
        (StaticData.MinCPUCores, StaticData.MinCPUFrequency) = (2, 1500);
        Assert.Equal(mayHost, StaticData.MeetsMinCPURequirements(numOfCores, frequencyInMHz));
    }

    [Fact]
    public void NewRewardsNeverDivideByZeroNorLackAThreshold()
    {
        StaticData.GameConfigs = new Dictionary<string, int> { ["scoredivider"] = 0, ["creditmax"] = 0 };
        Assert.Equal(10, StaticData.GameConfigs["scoredivider"]);
        Assert.Equal(100, StaticData.GameConfigs["creditdivider"]);
        Assert.Equal(0, StaticData.GameConfigs["creditmax"]);
        Assert.Equal(5000, StaticData.GameConfigs["coin5threshold"]);
    }
}
