using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Bench.Battles;

/// <summary>The battle of <see cref="FullBattleBenchmark"/> between two games, beside the same one alone. The three take turns.</summary>
internal sealed class OnlineBenchmark : IBenchmark
{
    private const int FramesPerS = 60;
    private const int WarmUpInS = 60;
    private const int MeasuredInS = 60;
    private const float DelayInS = 0.05f;
    private const int NumOfOrders = 20;

    private readonly QueueNetwork _network = new() { DelayInS = DelayInS };
    private Remote<BenchDevice>[] _games = [];

    public string Name => "online";

    private Remote<BenchDevice> Host => _games[0];

    private Remote<BenchDevice> Guest => _games[1];

    private Remote<BenchDevice> Lone => _games[2];

    public void Run(Table table)
    {
        SynchronizationContext? contextBefore = SynchronizationContext.Current;
        _games = [.. ((string[])["host", "guest", "lone"]).Select((name, i) => new Remote<BenchDevice>(GameContext.At(i), _network, name))];
        Start();
        double slowestOrderInS = Enumerable.Range(0, NumOfOrders).Max(_ => TimeOrder());

        // The guest first, which has to be ready for shared slots.
        foreach (Remote<BenchDevice> game in (Remote<BenchDevice>[])[Guest, Host, Lone])
            game.Do(device => device.FillSea());
        Measure(WarmUpInS);
        (double[] timesInMs, long[] bytes) = Measure(MeasuredInS);

        table.Add("online, 40 buildings and 30 units a side: to the guest", bytes.Average() / 1000, "kB a second");
        table.Add("  in the busiest second", bytes.Max() / 1000.0, "kB");
        table.Add("  a drawn frame alone", timesInMs[2], "ms");
        table.Add("  more on the host", timesInMs[0] - timesInMs[2], "ms");
        table.Add("  more on the guest", timesInMs[1] - timesInMs[2], "ms");
        table.Add("  an order is seen after the round trip and at most", 1000 * (slowestOrderInS - 2 * DelayInS), "ms");

        bool hasFollowed = Guest.Ask(_ => NetSession.Current!.IsListening);
        string[] errors = [.. _games.SelectMany(game => game.Close())];
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        if (!hasFollowed || errors.Length > 0)
            throw new InvalidOperationException($"The battle has broken off. {errors.FirstOrDefault()}");
    }

    private void Start()
    {
        Lone.Do(game => game.Host.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The lone battle"));
        AdvanceUntil(() => Lone.Ask(game => game.God is not null));
        Lone.Do(game => ((BattleSceneGod)game.God!).HasOpponent = false);
        Host.Do(game => game.StartBareSession(isHost: true));
        Guest.Do(game => game.StartBareSession(isHost: false));
        AdvanceUntil(() => Guest.Ask(_ => SynchedServerData.Instance is not null));
        Host.Do(game => game.EnterPlayers());
        Host.Do(_ => NetSession.Current!.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE));
        AdvanceUntil(() => _games.All(game => game.Ask(device => device.God is { IsReady: true })));
    }

    /// <summary>Places a turret, or takes it away again.</summary>
    private double TimeOrder()
    {
        int before = CountBuildings();
        Guest.Do(game =>
        {
            Cruiser cruiser = game.God!.PlayerCruiser;
            IBuildableWrapper<IBuilding> turret = PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeys.Buildings.ShipTurret);
            if (cruiser.BuildingMonitor.AliveBuildings is [var standing])
                FactoryProvider.Orders.DeleteBuilding(standing);
            else
                FactoryProvider.Orders.PlaceBuilding(cruiser.SlotAccessor.GetFreeSlot(turret.Buildable.SlotSpecification), turret);
        });

        return (double)AdvanceUntil(() => CountBuildings() != before) / FramesPerS;

        int CountBuildings() => Guest.Ask(game => game.God!.PlayerCruiser.BuildingMonitor.AliveBuildings.Count);
    }

    /// <returns>The mean frame of each game, and the bytes of each second.</returns>
    private (double[] TimesInMs, long[] Bytes) Measure(int seconds)
    {
        double[] timesInMs = new double[_games.Length];
        long[] bytes = new long[seconds];
        for (int frame = 0; frame < seconds * FramesPerS; frame++)
        {
            long before = _network.BytesSentTo(Guest.Name);
            _network.Advance();
            for (int i = 0; i < _games.Length; i++)
                timesInMs[i] += _games[i].Ask(game => game.TimeFrame()) / (seconds * FramesPerS);
            bytes[frame / FramesPerS] += _network.BytesSentTo(Guest.Name) - before;
        }

        return (timesInMs, bytes);
    }

    /// <returns>How many frames it took.</returns>
    private int AdvanceUntil(Func<bool> isTrue)
    {
        int frames = 0;
        for (; !isTrue(); frames++)
        {
            if (frames > WarmUpInS * FramesPerS)
                throw new InvalidOperationException("The games wait for each other.");

            _network.Advance();
            Array.ForEach(_games, game => game.Advance());
        }

        return frames;
    }
}
