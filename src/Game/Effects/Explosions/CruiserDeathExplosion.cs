using Ironwake.Engine;

namespace Ironwake.Effects.Explosions;

/// <summary>How a hull goes down.</summary>
public class CruiserDeathExplosion : SceneComponent;
