namespace Ironwake.Engine.Drawing.Particles;

/// <summary>The numbers by which a particle moves and ages.</summary>
internal enum ParticleValue
{
    X,
    Y,
    VelocityX,
    VelocityY,
    Age,

    /// <summary>The part of its life that passes in a second.</summary>
    LifetimeShare,

    /// <summary>Sets its way through the eddies apart from its neighbours'.</summary>
    Phase,
}
