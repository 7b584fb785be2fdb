namespace Ironwake.Buildables;

/// <summary>
/// Remembers a target for later. By then a pool may have handed the same object out again, even to the other side.
/// </summary>
public readonly struct TargetLife(ITarget? target)
{
    private readonly int _life = target?.Life ?? 0;

    /// <summary>The target, dead or alive, until its object is used again.</summary>
    public ITarget? Target => target?.Life == _life ? target : null;
}
