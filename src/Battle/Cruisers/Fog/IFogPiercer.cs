using Ironwake.Buildables;

namespace Ironwake.Cruisers.Fog;

/// <summary>Sees the enemy's cruiser through all fog from its completion to its end.</summary>
public interface IFogPiercer : ITarget;
