using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>
/// Stands in a weapon's template and decides how the weapon finds its targets. It builds the chain from detector to
/// processor, and releases every link that it has made.
/// </summary>
public abstract class TargetProcessorWrapper : SceneComponent, IManagedDisposable
{
    private readonly List<IManagedDisposable> _links = [];

    public abstract ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args);

    public void DisposeManagedState()
    {
        // From the weapon's end, so that nobody is told of what the other links let go.
        for (int i = _links.Count - 1; i >= 0; i--)
            _links[i].DisposeManagedState();
        _links.Clear();
    }

    /// <summary>Takes a new link into the chain. Pass nothing that others use too.</summary>
    protected TLink Own<TLink>(TLink link) where TLink : IManagedDisposable
    {
        _links.Add(link);
        return link;
    }
}
