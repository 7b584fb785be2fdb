namespace Ironwake.Engine.Drawing.Particles;

/// <summary>What a particle keeps for its whole life. Angles are in radians.</summary>
/// <param name="LifetimeShare">The part of its life that passes in a second.</param>
/// <param name="Phase">Sets its way through the eddies apart from its neighbours'.</param>
internal readonly record struct ParticleTraits(
    float LifetimeShare, float Size, float Rotation, float Spin, float Phase, Colour Colour);
