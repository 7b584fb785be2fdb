using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Threading;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>A skirmish of two bare rigs without an opponent. Its settings never get into the saved game.</summary>
public sealed class DesignerSandboxHelper(IDeferrer deferrer) : SkirmishHelper(deferrer, Rigs)
{
    /// <summary>The level that lends its music, sky and captain.</summary>
    private const int LevelNumber = 5;

    private static SkirmishModel Rigs => new(
        Difficulty.Normal,
        WasRandomPlayerCruiser: false,
        Hulls.BasicRig,
        WasRandomAICruiser: false,
        Hulls.BasicRig,
        WasRandomStrategy: false,
        StrategyType.Balanced,
        LevelNumber);

    public override IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) => new DummyManagedDisposable();

    public override Level GetLevel()
    {
        Level lender = StaticData.Levels.FirstOrDefault(level => level.Num == LevelNumber)
            ?? throw new InvalidOperationException($"Level {LevelNumber} is missing from StaticData.Levels.");
        return new Level(LevelNumber, Hulls.BasicRig, lender.MusicKeys, lender.SkyMaterialName, lender.Captain);
    }
}

/// <summary>Keeps the sandbox active for as long as its scene lasts.</summary>
public sealed class DesignerSandboxHost : SceneComponent
{
    protected override void OnCreated() => DesignerSandbox.ApplySetup();

    protected override void OnGone() => DesignerSandbox.End();
}
