using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>Templates that are loaded together. A stage that failed starts again with the next request.</summary>
/// <param name="name">What the log calls it when it fails.</param>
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
            Load = load();
            Load.Forget($"[PrefabCache] {name} failed");
        }

        return Load;
    }

    public void Clear() => Load = null;
}
