namespace Ironwake.Engine.Drawing;

/// <summary>The chance in how effects look. It is kept apart from the chance that decides a game.</summary>
public static class LookRandom
{
    internal static Random Source { get; private set; } = new();

    public static float Range(float min, float max) => float.Lerp(min, max, Source.NextSingle());

    /// <summary>From <paramref name="min"/> up to but not including <paramref name="max"/>.</summary>
    public static int Range(int min, int max) => Source.Next(min, max);

    /// <summary>Makes what follows repeatable.</summary>
    public static void Seed(int seed) => Source = new Random(seed);
}
