using Ironwake.AI;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Gauntlet;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A round of the Gauntlet: the run's hull against the round's boss.</summary>
public sealed class GauntletHelper : NormalHelper
{
    private GauntletDeferredAi? _deferredAi;

    public GauntletHelper(IDeferrer deferrer, GauntletRunModel run) : base(deferrer)
    {
        Run = run;
        Perks = new GauntletPerks(run);

        // Nor may a hotkey open what the hand stands in for.
        BuildingCategoryPermitter.AllowNoCategories();
    }

    public GauntletRunModel Run { get; }

    public GauntletPerks Perks { get; }

    public GauntletCardVariants CardVariants { get; } = new();

    public override bool ShowInGameHints => false;

    public override IPrefabKey PlayerCruiser => Run.PlayerHull ?? GauntletConstants.StartingHull;

    public override IPrefabKey GetAiCruiserKey() => GauntletBossRegistry.GetBossHullKey(Run);

    /// <summary>Also selects the level that lends its sky, music and captain, and saves that.</summary>
    public override Level GetLevel()
    {
        ApplicationModel.SelectedLevel = Run.Round % StaticData.Levels.Count + 1;
        Level lender = base.GetLevel();
        return new Level(Run.Round, GauntletBossRegistry.GetBossHullKey(Run), lender.MusicKeys, lender.SkyMaterialName, lender.Captain);
    }

    public override Task<string> GetEnemyNameAsync(int levelNum) =>
        Task.FromResult(string.Format(LocTableCache.BattleSceneTable.GetString("Gauntlet/EnemyName"), Run.Round));

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() =>
        CalculatorFactory.CreateAICruiserCalculator(FindDifficulty());

    /// <summary>The opponent does nothing until <see cref="StartBossAi"/>.</summary>
    public override IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) =>
        _deferredAi = new GauntletDeferredAi(() => base.CreateAI(aiCruiser, playerCruiser, levelNum));

    public void StartBossAi() => _deferredAi?.Start();

    /// <summary>Gives the player's hull its perks, and an early boss its lesser health.</summary>
    public void TuneCruisers(Cruiser playerCruiser, Cruiser bossCruiser)
    {
        Perks.ApplyTo(playerCruiser);
        if (GauntletEnemyScale.GetBossHullHealthMultiplier(Run.Round) is < 1 and float share)
            bossCruiser.OverrideMaxHealthAndFill(share * bossCruiser.MaxHealth);
    }

    /// <summary>The run deals its own cards whatever the campaign says, and so the boss may build everything.</summary>
    protected override LevelInfo DescribeLevel(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) =>
        base.DescribeLevel(aiCruiser, playerCruiser, levelNum) with { HasWholeArsenal = true };

    protected override Difficulty FindDifficulty() => GauntletEnemyScale.GetBand(Run.Round) switch
    {
        0 => Difficulty.Normal,
        1 => Difficulty.Hard,
        _ => Difficulty.Harder,
    };

    protected override IStrategyFactory CreateStrategyFactory(int levelNum) => new GauntletStrategyFactory(Run.Round);

    protected override bool IsSequencerBattle(int levelNum) => false;
}
