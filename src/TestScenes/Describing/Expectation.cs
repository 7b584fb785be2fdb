namespace Ironwake.Scenes.Test.Describing;

/// <summary>When, in its time, an expectation must be true.</summary>
internal enum Timing
{
    Within,
    Throughout,
    After,
}

/// <summary>Something that a program can judge about a running scene, by asking its god.</summary>
internal sealed record Expectation(Timing Timing, float Seconds, string What, Func<SceneComponent, bool> IsTrue);
