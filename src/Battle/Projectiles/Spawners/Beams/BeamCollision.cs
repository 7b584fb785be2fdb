using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>What a beam has hit, and where.</summary>
public readonly record struct BeamCollision(ITarget Target, Vector2 CollisionPoint);
