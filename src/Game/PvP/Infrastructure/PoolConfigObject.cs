using Ironwake.Engine;

namespace Ironwake.PvP.Infrastructure;

/// <summary>A template that is pooled, and how many copies are made in advance.</summary>
public readonly record struct PoolConfigObject(Template Prefab, int PrewarmCount);
