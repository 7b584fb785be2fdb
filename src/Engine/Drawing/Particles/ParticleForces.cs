using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>What moves all particles of a system during one frame.</summary>
/// <param name="Acceleration">Changes their velocity.</param>
/// <param name="Drift">Carries them along without changing their velocity.</param>
/// <param name="NoiseSpeed">Speed in the eddies.</param>
/// <param name="NoiseWaves">Radians to the metre.</param>
/// <param name="NoisePhase">How far the eddies have changed, in radians.</param>
internal readonly record struct ParticleForces(
    Vector2 Acceleration, Vector2 Drift, float Drag, float NoiseSpeed, float NoiseWaves, float NoisePhase);
