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

/// <summary>How far the loading of something has come.</summary>
/// <param name="Stage">What is loading.</param>
/// <param name="Fraction">From 0 to 1.</param>
/// <param name="Message">The same in words.</param>
public readonly record struct LoadProgress(string Stage, float Fraction, string Message);
