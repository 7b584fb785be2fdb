using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Tests.Utils.Fetchers;

public sealed class LoadStageTests : TemplateFixture
{
    private const int FramesOfAStage = 60;

    public LoadStageTests()
    {
        StaticData.Initialise();
        TakeMainThread();
    }

    [Fact]
    public void AStageThatFailedStartsAgain()
    {
        IReadOnlyList<BodykitKey> bodykits = StaticPrefabKeys.BodyKits.AllKeys;
        foreach (BodykitKey key in bodykits.Skip(1))
            Register<Bodykit>(key);

        Task first = PrefabCache.EnsureShopCatalogAsync();
        Assert.Same(first, PrefabCache.EnsureShopCatalogAsync());
        Advance(FramesOfAStage);
        Assert.True(first.IsFaulted);
        Assert.False(PrefabCache.IsShopCatalogReady);

        Register<Bodykit>(bodykits[0]);
        PrefabCache.EnsureShopCatalogAsync();
        Advance(FramesOfAStage);
        Assert.True(PrefabCache.IsShopCatalogReady);
    }

    [Fact]
    public void TheShopOpensWithoutAVariantWhoseTemplateIsBroken()
    {
        foreach (BodykitKey key in StaticPrefabKeys.BodyKits.AllKeys)
            Register<Bodykit>(key);
        VariantKey broken = StaticPrefabKeys.Variants.GetVariantKey(0);
        Register<Bodykit>(broken);
        Assert.Throws<KeyNotFoundException>(() => PrefabFactory.GetVariant(broken));

        PrefabCache.EnsureShopCatalogAsync();
        Advance(FramesOfAStage);

        Assert.True(PrefabCache.IsShopCatalogReady);
        Assert.Null(PrefabCache.GetVariant(broken));
    }

    [Fact]
    public void TheMenusWaitForTheHub()
    {
        Register<CaptainExo>(StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0));

        PrefabCache.StartRemainingStages();
        Assert.True(PrefabCache.EnsureBattleReadyAsync().IsCompleted);

        Task hub = PrefabCache.CreatePrefabCacheAsync();
        Assert.Same(hub, PrefabCache.EnsureBattleReadyAsync());
        Task catalogue = PrefabCache.EnsureFullCatalogLoadedAsync();
        Advance(FramesOfAStage);
        Assert.True(PrefabCache.IsInitialized);
        Assert.False(catalogue.IsCompleted);

        // Nothing of the menus is registered here, and who waits for them must hear of it.
        PrefabCache.StartRemainingStages();
        Advance(FramesOfAStage);
        Assert.IsType<ArgumentException>(catalogue.Exception!.InnerException);
        Assert.Throws<InvalidOperationException>(() => PrefabCache.GetCruiser(StaticPrefabKeys.Hulls.Trident));

        // Whoever waits next gets a new try, not the old failure.
        Assert.False(PrefabCache.EnsureFullCatalogLoadedAsync().IsCompleted);
    }

    [Fact]
    public void AFaultyListenerDoesNotStopALoad()
    {
        List<LoadProgress> heard = [];
        Action<LoadProgress> listener = progress =>
        {
            heard.Add(progress);
            throw new InvalidOperationException();
        };

        PrefabCache.ProgressChanged += listener;
        PrefabCache.ReportProgress("Hub", 1.5f, "Ready");
        PrefabCache.ProgressChanged -= listener;

        Assert.Equal([new LoadProgress("Hub", 1, "Ready")], heard);
    }
}
