using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Tests.Data.Saving;

namespace Ironwake.Bench;

/// <summary>What saving and loading the largest game costs.</summary>
internal sealed class SavingBenchmark : IBenchmark
{
    public string Name => "saving";

    public void Run(Table table)
    {
        using GameHost host = new();
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        table.Add("first save", Stopclock.MedianInMs(1, DataProvider.SaveGame), "ms");
        table.Add("first load", Stopclock.MedianInMs(1, () => DataProvider.Initialise()), "ms");
        table.Add("save of a full game", Stopclock.MedianInMs(1000, DataProvider.SaveGame), "ms");
        table.Add("save after a pause", MedianAfterPauseInMs(), "ms");
        table.Add("load of a full game", Stopclock.MedianInMs(200, () => DataProvider.Initialise()), "ms");
    }

    /// <summary>As in play: the file before has reached the disk by then, and becomes the backup.</summary>
    private static double MedianAfterPauseInMs() =>
        Stopclock.MedianInMs(100, DataProvider.SaveGame, beforeEach: () => Thread.Sleep(30));
}
