using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A battle for practice, with the hulls, difficulty and strategy that the player has chosen.</summary>
/// <param name="skirmish">The saved choice, if left out.</param>
public class SkirmishHelper(IDeferrer deferrer, SkirmishModel? skirmish = null) : NormalHelper(deferrer)
{
    private const int LevelNum = 1;
    private const int CaptainNum = 21;

    private readonly SkirmishModel _skirmish =
        skirmish ?? DataProvider.GameModel.Skirmish ?? throw new InvalidOperationException("No skirmish has been chosen.");

    public override bool ShowInGameHints => false;

    public override IPrefabKey PlayerCruiser => _skirmish.PlayerCruiser;

    public override IPrefabKey GetAiCruiserKey() => _skirmish.AICruiser;

    /// <summary>Also selects the level that lends its music and sky, and saves that.</summary>
    public override Level GetLevel()
    {
        ApplicationModel.SelectedLevel = _skirmish.BackgroundLevelNum;
        Level lender = base.GetLevel();
        return new Level(
            LevelNum, _skirmish.AICruiser, lender.MusicKeys, lender.SkyMaterialName, StaticPrefabKeys.CaptainExos.GetCaptainExoKey(CaptainNum));
    }

    public override Task<string> GetEnemyNameAsync(int levelNum) =>
        Task.FromResult(LocTableCache.StoryTable.GetString("skirmish/name"));

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() =>
        CalculatorFactory.CreateAICruiserCalculator(_skirmish.Difficulty);

    protected override IStrategyFactory CreateStrategyFactory(int levelNum) => new SkirmishStrategyFactory(
        _skirmish.AIStrategy, canUseUltras: DataProvider.GameModel.GetUnlockedBuildings(BuildingCategory.Ultra).Any());
}
