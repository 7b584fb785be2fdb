using Ironwake.Gauntlet;

namespace Ironwake.Tests.Gauntlet;

public sealed class GauntletRepairTests
{
    [Fact]
    public void The_hull_is_mended_in_the_shop_alone()
    {
        Assert.True(GauntletRepairPolicy.CanRepairHullInShop && GauntletRepairPolicy.CanDronesRepairBuildings);
        Assert.False(GauntletRepairPolicy.CanRepairHullInBattle || GauntletRepairPolicy.CanDronesRepairHull);
    }
}
