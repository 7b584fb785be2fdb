using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>
/// A bank of fog that lies on the water along a hull: an even body that thins out upwards and to both sides, and flat
/// clouds that drift through it.
/// </summary>
internal sealed class FogBank(FogOfWar fog, FogOutline outline, FogLook look) : Renderer, IPointerArea
{
    private const int Columns = 80;
    private const int Rows = 4;

    /// <summary>So far above the hull it has thinned out.</summary>
    private const float SoftTopInM = 3.6f;

    private const float DriftInMPerS = 0.25f;

    /// <summary>What is fainter can't be seen.</summary>
    private const float LeastOpacity = 0.03f;

    /// <summary>Coarse clouds are soft, and painted in no time.</summary>
    private const float CloudPixelsPerM = 11.3f;

    // Multiples of these never repeat and spread evenly, which scatters the clouds without a list of places.
    private const float AcrossStep = 0.754878f;
    private const float DownStep = 0.56984f;

    private static readonly Colour Shade = Colour.FromHex("#aeb1c9");
    private static readonly CloudSprite[] Clouds = [.. Enumerable.Range(70, 4).Select(seed => new CloudSprite(seed, Colour.White, Shade))];
    private static readonly int[] Indices = BuildIndices();

    public override Rect Bounds => Rect.FromCentre(Transform.Position2D, 2 * new Vector2(HalfLengthInM, outline.Room.Height + SoftTopInM));

    private float HalfLengthInM => outline.HalfHullInM + look.BeyondInM;

    /// <summary>Where something is seen through it, the pointer goes through it too.</summary>
    public bool IsHit(Vector2 place) => fog.Hides(place);

    /// <summary>Other threads prepare the fog while it is too faint to be seen. A frame would stand still over it.</summary>
    protected override void OnEnabled()
    {
        foreach (CloudSprite cloud in Clouds)
            cloud.PaintAhead(CloudPixelsPerM);
    }

    protected override void Draw(DrawList list)
    {
        if (fog.Tint.A < LeastOpacity)
            return;

        AddBody(list, Transform.LocalToWorld, fog.Tint);
        AddClouds(list, Transform.LocalToWorld, fog.Tint);
    }

    private void AddBody(DrawList list, in Matrix3x2 toWorld, Colour light)
    {
        Colour foot = light * Shade, top = Colour.Lerp(foot, light, 0.8f);
        TextureRegion region = SoftShapes.Region(SoftShape.Solid);
        Vector2 pixel = new((region.Left + region.Right) / 2, (region.Top + region.Bottom) / 2);
        Span<Vertex> vertices = stackalloc Vertex[Rows * (Columns + 1)];
        for (int i = 0; i <= Columns; i++)
        {
            float x = (2f * i / Columns - 1) * HalfLengthInM;
            float height = outline.HeightAt(x);
            float opacity = light.A * ThicknessAt(x);
            vertices[i * Rows] = At(x, 0, foot.WithAlpha(opacity * look.Opacity), toWorld);
            vertices[i * Rows + 1] = At(x, height, top.WithAlpha(opacity * look.TopOpacity), toWorld);
            vertices[i * Rows + 2] = At(x, height + SoftTopInM / 3, top.WithAlpha(opacity * look.TopOpacity * 0.45f), toWorld);
            vertices[i * Rows + 3] = At(x, height + SoftTopInM, top.WithAlpha(0), toWorld);
        }

        list.AddTriangles(region.Texture, vertices, Indices);

        Vertex At(float x, float y, Colour colour, in Matrix3x2 toWorld) =>
            new(Vector2.Transform(new Vector2(x, outline.Waterline + y * look.HeightShare), toWorld), pixel, colour.ToPremultiplied());
    }

    private void AddClouds(DrawList list, in Matrix3x2 toWorld, Colour light)
    {
        float drifted = GameHost.Current.Clock.Time * DriftInMPerS / (2 * HalfLengthInM);
        for (int i = 0; i < look.NumOfClouds; i++)
        {
            CloudSprite cloud = Clouds[i % Clouds.Length];
            Vector2 size = cloud.Size * (0.6f + i % 3 * 0.25f);
            float across = (i * AcrossStep + drifted) % 1;
            float down = i * DownStep % 1;
            float x = (2 * across - 1) * (HalfLengthInM - size.X * (0.5f - look.Overhang));
            float y = (outline.HeightAt(x) + size.Y / 2) * (1 - down);

            // They come and go at the ends, and the highest are thin.
            float opacity = light.A * look.CloudOpacity * MathF.Min(1, 6 * MathF.Min(across, 1 - across)) * MathF.Min(1, 0.4f + 2 * down);
            list.AddQuad(
                cloud.GetRegion(CloudPixelsPerM),
                Rect.FromCentre(new Vector2(x, outline.Waterline + y * look.HeightShare), size),
                toWorld,
                Colour.Lerp(light, light * Shade, down).WithAlpha(opacity));
        }
    }

    /// <summary>From 1 over the hull softly down to 0.</summary>
    private float ThicknessAt(float x)
    {
        float share = Math.Clamp((HalfLengthInM - MathF.Abs(x)) / look.BeyondInM, 0, 1);
        return Easing.InOut.Apply(share);
    }

    private static int[] BuildIndices()
    {
        int[] indices = new int[Columns * (Rows - 1) * 6];
        int next = 0;
        for (int column = 0; column < Columns; column++)
        {
            for (int row = 0; row < Rows - 1; row++)
            {
                int corner = column * Rows + row;
                foreach (int index in (ReadOnlySpan<int>)[corner, corner + Rows, corner + 1, corner + 1, corner + Rows, corner + Rows + 1])
                    indices[next++] = index;
            }
        }

        return indices;
    }
}

/// <summary>How a bank of fog looks, as thick as it ever gets.</summary>
internal sealed record FogLook
{
    /// <summary>How far it reaches beyond the ends of the hull.</summary>
    public required float BeyondInM { get; init; }

    /// <summary>Of its even body at the water. Nothing is seen through 1.</summary>
    public float Opacity { get; init; }

    /// <summary>Of its body where it is as high as the hull.</summary>
    public float TopOpacity { get; init; }

    /// <summary>Of each of the clouds that drift through it.</summary>
    public float CloudOpacity { get; init; } = 1;

    public int NumOfClouds { get; init; }

    /// <summary>The share of a cloud that may reach beyond the ends.</summary>
    public float Overhang { get; init; } = 0.25f;

    /// <summary>Multiplies the height that would hide the hull. Below 0 it is the image in the water.</summary>
    public float HeightShare { get; init; } = 1;
}
