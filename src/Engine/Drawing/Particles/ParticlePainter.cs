/*
 * Writes one textured quad per living particle into a draw list. Draw reads position, velocity and
 * age from the store's parallel rows, where one index means the same particle throughout, and
 * works out colour, size and direction from them and the settings. Nothing is written back to the
 * store, so ageing and moving must be done before.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Turns living particles into triangles.</summary>
internal static class ParticlePainter
{
    /// <param name="aspect">Width of the picture as a part of its height.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Draw(
        DrawList list, ParticleStore particles, ParticleSettings settings, in TextureRegion region, float aspect,
        in Matrix3x2 toWorld)
    {
        ReadOnlySpan<float> xs = particles[ParticleValue.X];
        ReadOnlySpan<float> ys = particles[ParticleValue.Y];
        ReadOnlySpan<float> velocityXs = particles[ParticleValue.VelocityX];
        ReadOnlySpan<float> velocityYs = particles[ParticleValue.VelocityY];
        ReadOnlySpan<float> ages = particles[ParticleValue.Age];
        ReadOnlySpan<float> lifetimeShares = particles[ParticleValue.LifetimeShare];
        ReadOnlySpan<ParticleTraits> traits = particles.Traits;
        Vector2 leftTop = new(region.Left, region.Top);
        Vector2 rightTop = new(region.Right, region.Top);
        Vector2 leftBottom = new(region.Left, region.Bottom);
        Vector2 rightBottom = new(region.Right, region.Bottom);

        Span<Vertex> vertices = list.AddQuads(region.Texture, traits.Length, settings.Blend);
        for (int i = 0; i < traits.Length; i++)
        {
            ref readonly ParticleTraits particle = ref traits[i];
            // Runs from 0 at birth towards 1 at death; the share is 1 divided by the lifetime, so
            // 0.5 s of 2 s gives 0.25.
            float life = ages[i] * lifetimeShares[i];
            Colour colour = settings.ColourOverLifetime is { } colours ? particle.Colour * colours.Evaluate(life) : particle.Colour;
            float half = particle.Size / 2;
            if (settings.SizeOverLifetime is { } sizes)
                half *= sizes.Evaluate(life);

            Vector2 direction;
            float halfLength;
            if (settings.StretchInS > 0)
            {
                Vector2 velocity = new(velocityXs[i], velocityYs[i]);
                float speed = velocity.Length();
                // A particle almost at rest has no usable direction, and dividing by its speed
                // could give NaN.
                direction = speed > 1e-4f ? velocity / speed : Vector2.UnitX;
                // Size 0.2 at speed 4 with a stretch of 0.1 s gives 0.1 + 0.2 = 0.3, a whole
                // length of 0.6. The aspect plays no part here.
                halfLength = half + speed * settings.StretchInS / 2;
            }
            else
            {
                // Rotation and spin are in radians, and the angle is computed anew from the age,
                // so no turning has to be stored.
                direction = RoughSine.Direction(particle.Rotation + particle.Spin * ages[i]);
                halfLength = half * aspect;
            }

            Vector2 centre = Vector2.Transform(new Vector2(xs[i], ys[i]), toWorld);
            // Both half axes leave out the matrix's translation, which the centre already
            // contains.
            Vector2 right = Vector2.TransformNormal(direction * halfLength, toWorld);
            Vector2 up = Vector2.TransformNormal(new Vector2(-direction.Y, direction.X) * half, toWorld);
            uint packed = colour.ToPremultiplied();
            Span<Vertex> quad = vertices.Slice(i * 4, 4);
            quad[0] = new Vertex(centre - right - up, leftBottom, packed);
            quad[1] = new Vertex(centre + right - up, rightBottom, packed);
            quad[2] = new Vertex(centre + right + up, rightTop, packed);
            quad[3] = new Vertex(centre - right + up, leftTop, packed);
        }
    }
}
