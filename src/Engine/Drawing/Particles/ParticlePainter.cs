using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Turns living particles into triangles, many at a time.</summary>
internal static class ParticlePainter
{
    private const int QuadsAtOnce = 128;

    private static readonly Vertex[] Vertices = new Vertex[QuadsAtOnce * 4];
    private static readonly int[] Indices = MakeIndices();

    /// <param name="aspect">Width of the picture as a part of its height.</param>
    public static void Draw(
        DrawList list, ParticleStore particles, ParticleSettings settings, in TextureRegion region, float aspect, in Matrix3x2 toWorld)
    {
        ReadOnlySpan<Vector2> positions = particles.Positions;
        ReadOnlySpan<Vector2> velocities = particles.Velocities;
        ReadOnlySpan<float> ages = particles.Ages;
        ReadOnlySpan<ParticleTraits> traits = particles.Traits;
        Vector2 leftTop = new(region.Left, region.Top);
        Vector2 rightTop = new(region.Right, region.Top);
        Vector2 leftBottom = new(region.Left, region.Bottom);
        Vector2 rightBottom = new(region.Right, region.Bottom);

        int quads = 0;
        for (int i = 0; i < positions.Length; i++)
        {
            ref readonly ParticleTraits particle = ref traits[i];
            float life = ages[i] * particle.LifetimeShare;
            Colour colour = settings.ColourOverLifetime is { } colours ? particle.Colour * colours.Evaluate(life) : particle.Colour;
            if (colour.A <= 0)
                continue;

            float half = particle.Size / 2;
            if (settings.SizeOverLifetime is { } sizes)
                half *= sizes.Evaluate(life);

            Vector2 right;
            Vector2 up;
            if (settings.StretchInS > 0)
            {
                float speed = velocities[i].Length();
                Vector2 direction = speed > 1e-4f ? velocities[i] / speed : Vector2.UnitX;
                right = direction * (half + speed * settings.StretchInS / 2);
                up = new Vector2(-direction.Y, direction.X) * half;
            }
            else
            {
                float angle = particle.Rotation + particle.Spin * ages[i];
                (float sin, float cos) = angle == 0 ? (0, 1) : MathF.SinCos(angle);
                right = new Vector2(cos, sin) * (half * aspect);
                up = new Vector2(-sin, cos) * half;
            }

            Vector2 centre = Vector2.Transform(positions[i], toWorld);
            right = Vector2.TransformNormal(right, toWorld);
            up = Vector2.TransformNormal(up, toWorld);
            uint packed = colour.ToPremultiplied();
            int vertex = quads * 4;
            Vertices[vertex] = new Vertex(centre - right - up, leftBottom, packed);
            Vertices[vertex + 1] = new Vertex(centre + right - up, rightBottom, packed);
            Vertices[vertex + 2] = new Vertex(centre + right + up, rightTop, packed);
            Vertices[vertex + 3] = new Vertex(centre - right + up, leftTop, packed);
            if (++quads == QuadsAtOnce)
                Flush(list, region.Texture, settings.Blend, ref quads);
        }

        Flush(list, region.Texture, settings.Blend, ref quads);
    }

    private static void Flush(DrawList list, Texture texture, BlendMode blend, ref int quads)
    {
        list.AddTriangles(texture, Vertices.AsSpan(0, quads * 4), Indices.AsSpan(0, quads * 6), blend);
        quads = 0;
    }

    private static int[] MakeIndices()
    {
        int[] indices = new int[QuadsAtOnce * 6];
        for (int i = 0; i < QuadsAtOnce; i++)
        {
            int vertex = i * 4;
            ReadOnlySpan<int> quad = [vertex, vertex + 1, vertex + 2, vertex, vertex + 2, vertex + 3];
            quad.CopyTo(indices.AsSpan(i * 6));
        }

        return indices;
    }
}
