using Ironwake.Gauntlet;

namespace Ironwake.Tests.Gauntlet;

public sealed class GauntletRepairTests
{
    [Fact]
    public void TheHullIsMendedInTheShopAlone()
    {
        Assert.True(GauntletRepairPolicy.CanRepairHullInShop && GauntletRepairPolicy.CanDronesRepairBuildings);
        Assert.False(GauntletRepairPolicy.CanRepairHullInBattle || GauntletRepairPolicy.CanDronesRepairHull);
    }
}
