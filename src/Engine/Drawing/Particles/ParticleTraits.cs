namespace Ironwake.Engine.Drawing.Particles;

/// <summary>What a particle keeps for its whole life and only drawing needs. Angles are in radians.</summary>
internal readonly record struct ParticleTraits(float Size, float Rotation, float Spin, Colour Colour);
