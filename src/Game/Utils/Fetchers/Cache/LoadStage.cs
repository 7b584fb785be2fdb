using System.Diagnostics;
using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>Templates that are loaded together. A stage that failed starts again with the next request.</summary>
internal sealed class LoadStage(string name)
{
    /// <summary>The last load that was started, if there was one.</summary>
    public Task? Load { get; private set; }

    public bool IsReady => Load is { IsCompletedSuccessfully: true };

    /// <summary>Starts the stage unless it is loading or loaded.</summary>
    public Task EnsureAsync(Func<Task> load)
    {
        if (Load is null or { IsFaulted: true })
        {
            Load = TimeAsync(load);
            Load.Forget($"[PrefabCache] {name}");
        }

        return Load;
    }

    public void Clear() => Load = null;

    private async Task TimeAsync(Func<Task> load)
    {
        long start = Stopwatch.GetTimestamp();
        await load();
        Log.Information($"[PrefabCache] {name} ready after {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0}ms");
    }
}
