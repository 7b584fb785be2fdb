using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Tutorial.Providers;

/// <summary>The one thing in the battle that has this tag.</summary>
public sealed class SingleBuildableProvider(string targetTag) : IItemProvider<IBuildable>
{
    public IBuildable? FindItem() => GameHost.Current.Scenes.FindWithTag(targetTag)?.GetComponentInChildren<IBuildable>();
}
