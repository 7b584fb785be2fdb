using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Explosions;

/// <summary>What is left of a hull that wore a body kit.</summary>
/// <param name="BodykitId">The number of the body kit.</param>
/// <param name="Sprites">One for each piece of the wreck, in the same order.</param>
public sealed record BodykitWreck(int BodykitId, IReadOnlyList<Sprite> Sprites);
