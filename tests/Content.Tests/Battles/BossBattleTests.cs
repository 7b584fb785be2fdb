using Ironwake.Buildables.Units.Ships;
using Ironwake.Data;
using Ironwake.Data.Models;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class BossBattleTests : BattleFixture
{
    private const int ManOfWarLevel = 15;
    private const int DerivozaLevel = 31;

    [Theory]
    [InlineData(ManOfWarLevel, true)]
    [InlineData(ManOfWarLevel, false)]
    [InlineData(DerivozaLevel, true)]
    [InlineData(DerivozaLevel, false)]
    public void ABossIsShelledShootsBackAndEndsTheBattleEitherWay(int level, bool isVictory)
    {
        Start(level);
        Build(Player, Keys.Buildings.Artillery);
        RunUntil(() => Enemy.Health < Enemy.MaxHealth, seconds: 30);
        RunUntil(() => Player.LastDamagedSource is not null, seconds: 90);

        (isVictory ? Enemy : Player).Destroy();

        RunUntil(() => God.CompletionHandler.IsCompleted, seconds: 11);
        Assert.Equal(new BattleResult(level, isVictory), DataProvider.GameModel.LastBattleResult);
    }

    [Theory]
    [InlineData(ManOfWarLevel)]
    [InlineData(DerivozaLevel)]
    public void ANukeHurtsABoss(int level)
    {
        StartWithoutOpponent(level);
        UnfurlingShipController boss = Enemy.SceneObject.GetComponentInChildren<UnfurlingShipController>()!;
        Build(Player, Keys.Buildings.NukeLauncher);
        RunUntil(() => boss.Health < boss.MaxHealth, seconds: 40);
    }
}
