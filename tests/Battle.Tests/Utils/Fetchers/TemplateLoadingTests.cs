using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Tests.Utils.Fetchers;

public sealed class TemplateLoadingTests : TemplateFixture
{
    private readonly MultiCache<Crate> _crates = new();

    [Fact]
    public async Task EveryoneWhoAsksGetsTheOneTemplate()
    {
        TakeMainThread();
        HullKey key = new("Crate");
        Register<Crate>(key);

        Task<Crate>[] requests = [_crates.LoadPrefabAsync(key), _crates.LoadPrefabAsync(new HullKey("Crate"))];
        Crate atOnce = _crates.LoadPrefab(key);
        Advance(2);

        Assert.Same(atOnce, await requests[0]);
        Assert.Same(atOnce, await requests[1]);
        Assert.Equal(1, atOnce.TimesPrepared);
    }

    [Fact]
    public void AFailedLoadIsTriedAgain()
    {
        TakeMainThread();
        HullKey key = new("Crate");

        Task<Crate> tooEarly = _crates.LoadPrefabAsync(key);
        Advance(2);
        Assert.Equal(
            "Failed to retrieve prefab: Assets/Resources_moved/Prefabs/BattleScene/Hulls/Crate.prefab",
            tooEarly.Exception!.InnerException!.Message);

        Register<Crate>(key);
        Task<Crate> second = _crates.LoadPrefabAsync(key);
        Advance(2);
        Assert.True(second.IsCompletedSuccessfully);
    }

    [Fact]
    public void ATemplateOfAnotherKindIsRefused()
    {
        HullKey key = new("Barrel");
        Register<Barrel>(key);

        Assert.Contains("'Barrel'", Assert.Throws<KeyNotFoundException>(() => _crates.LoadPrefab(key)).Message);

        TakeMainThread();
        Task load = _crates.LoadPrefabAsync(key);
        Advance(5);
        Assert.Contains("does not contain a component of type", load.Exception!.Message);
    }

    [Fact]
    public void FewTemplatesLoadAtTheSameTimeAndFailuresMakeRoom()
    {
        TakeMainThread();
        const int NumOfMissing = PrefabFetcher.MaxConcurrentLoads;
        HullKey last = new("Crate");
        Register<Crate>(last);

        for (int i = 0; i < NumOfMissing; i++)
            _ = _crates.LoadPrefabAsync(new HullKey($"Missing{i}"));
        Task<Crate> waiting = _crates.LoadPrefabAsync(last);

        Advance(1);
        Assert.False(waiting.IsCompleted);
        Advance(3);
        Assert.True(waiting.IsCompletedSuccessfully);
    }

    private sealed class Crate : Prefab
    {
        public int TimesPrepared { get; private set; }

        public override void StaticInitialise() => TimesPrepared++;
    }

    private sealed class Barrel : Prefab;
}
