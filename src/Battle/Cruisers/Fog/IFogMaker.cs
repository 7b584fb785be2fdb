using Ironwake.Buildables;

namespace Ironwake.Cruisers.Fog;

/// <summary>Hides its own cruiser in fog from its completion to its end.</summary>
public interface IFogMaker : ITarget;
