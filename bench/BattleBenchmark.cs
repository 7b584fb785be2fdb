using System.Diagnostics;
using Ironwake.Content;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Bench;

/// <summary>The first battle without a window, against a player who does nothing.</summary>
internal sealed class BattleBenchmark : IBenchmark
{
    private const float LongestBattleInS = 900;

    public string Name => "battle";

    public void Run(Table table)
    {
        using GameHost host = new();
        PhysicsLayers.SetUp(host.Physics);
        GameContent.Load(host);
        DataProvider.Initialise();
        host.TakeMainThread();

        Stopwatch watch = Stopwatch.StartNew();
        host.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
        AdvanceUntil(host, () => host.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true });
        table.Add("setting up the first battle", watch.Elapsed.TotalMilliseconds, "ms");

        BattleSceneGod god = BattleSceneGod.Instance!;
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        watch.Restart();
        int frames = AdvanceUntil(host, () => god.CompletionHandler.IsCompleted);
        table.Add("a whole battle without a window", frames * Clock.FrameLength / watch.Elapsed.TotalSeconds, "times real time");
        table.Add("its garbage", (double)(GC.GetAllocatedBytesForCurrentThread() - bytesBefore) / frames, "bytes a frame");
        FactoryProvider.Clear();
    }

    private static int AdvanceUntil(GameHost host, Func<bool> isDone)
    {
        int frames = 0;
        for (; !isDone(); frames++)
        {
            if (host.Clock.Time > LongestBattleInS)
                throw new InvalidOperationException("The battle doesn't come to an end.");

            host.Advance();
        }

        return frames;
    }
}
