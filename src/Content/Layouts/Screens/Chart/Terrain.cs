using System.Numerics;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>The lie of the land on one sheet of the chart.</summary>
/// <param name="seed">Each number gives other coasts.</param>
internal sealed class Terrain(IReadOnlyList<ChartRow.Island> islands, int seed)
{
    private const float BaySize = 170;
    private const float BayDepth = 46;
    private const float BasinSize = 330;
    private const int NumOfOctaves = 4;

    private readonly (Matrix3x2 ToIsland, Vector2 Radii)[] _islands =
    [
        .. islands.Select(island => (
            Matrix3x2.CreateTranslation(-island.Place) * Matrix3x2.CreateRotation(-float.DegreesToRadians(island.Angle)),
            new Vector2(island.Width, island.Height) / 2)),
    ];

    /// <summary>About how far inland a place is; less than 0 at sea.</summary>
    public float FindHeight(Vector2 place)
    {
        float height = float.MinValue;
        foreach ((Matrix3x2 toIsland, Vector2 radii) in _islands)
        {
            Vector2 share = Vector2.Transform(place, toIsland) / radii;
            float reach = share.Length();
            float slope = (share / radii).Length();
            height = Math.Max(height, slope > 0 ? (1 - reach) * reach / slope : radii.Y);
        }

        return height + BayDepth * FindNoise(place / BaySize);
    }

    /// <summary>The swell of the sea's floor, from about -1 to 1.</summary>
    public float FindFloor(Vector2 place) => FindNoise(new Vector2(place.Y, -place.X) / BasinSize);

    private float FindNoise(Vector2 place)
    {
        float sum = 0;
        float weight = 0.6f;
        for (int octave = 0; octave < NumOfOctaves; octave++, place *= 2.1f, weight *= 0.5f)
        {
            (int x, int y) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
            Vector2 within = place - new Vector2(x, y);
            within *= within * (new Vector2(3) - 2 * within);
            float above = float.Lerp(Scramble(x, y), Scramble(x + 1, y), within.X);
            float below = float.Lerp(Scramble(x, y + 1), Scramble(x + 1, y + 1), within.X);
            sum += weight * float.Lerp(above, below, within.Y);
        }

        return sum;
    }

    /// <summary>A number from -1 to 1 that is the same in every run, which <see cref="HashCode"/>'s are not.</summary>
    private float Scramble(int x, int y)
    {
        uint bits = unchecked((uint)(x * 374_761_393 + y * 668_265_263 + seed * 1_442_695_041));
        bits = unchecked((bits ^ (bits >> 13)) * 1_274_126_177);
        return (bits ^ (bits >> 16)) / (uint.MaxValue / 2f) - 1;
    }
}
