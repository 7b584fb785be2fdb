using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Utils.Fetchers.Cache;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class PreloadTests : BattleFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerGetsAllCaptainsAndOneHullUnlessTheFullCatalogueIsForced(bool isForced)
    {
        DataProvider.GameModel.AddUnlockedHull(Keys.Hulls.Longbow);
        AgentFullTimingFlow.ForceFullCatalogPreload = isForced;
        try
        {
            Start();
        }
        finally
        {
            AgentFullTimingFlow.ForceFullCatalogPreload = false;
        }

        Assert.Equal(isForced, PrefabCache.TryGetCruiser(Keys.Hulls.Longbow, out _));
        Assert.Equal(!isForced, PrefabCache.TryGetCaptainExo(Keys.CaptainExos.GetCaptainExoKey(30), out _));
    }
}
