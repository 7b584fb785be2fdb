namespace Ironwake.Engine.Drawing;

/// <summary>The chance in how particles and lightning look. It is kept apart from the chance that decides a game.</summary>
public static class LookRandom
{
    internal static Random Source { get; private set; } = new();

    /// <summary>Makes what follows repeatable.</summary>
    public static void Seed(int seed) => Source = new Random(seed);
}
