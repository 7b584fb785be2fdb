using Ironwake.Engine;

namespace Ironwake.Cruisers.Slots;

/// <summary>A place for one building on a hull.</summary>
public class Slot : SceneComponent;
