using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>What a single particle begins with, in the space in which its system's particles live.</summary>
public readonly record struct ParticleStart(
    Vector2 Position, Vector2 Velocity, float LifetimeInS, float SizeInM, Colour Colour, float RotationInDegrees = 0,
    float SpinInDegreesPerS = 0);
