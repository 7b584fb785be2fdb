/*
 * Initialises one smoke and steps it through the strengths without end, each change booking the
 * next one.
 */
using Ironwake.Effects;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Effects.Smokes;

/// <summary>One smoke goes round and round through its strengths.</summary>
internal sealed class SmokeVariationTestGod : SceneComponent
{
    /// <summary>
    /// Four strengths make a round of 12 s, with strong reached after 9 s. The Variation scene
    /// times its first check by this value.
    /// </summary>
    public const float IntervalInS = 3;

    private readonly CircularList<SmokeStrength> _smokeStrengths =
        new([SmokeStrength.None, SmokeStrength.Weak, SmokeStrength.Normal, SmokeStrength.Strong]);

    public required Smoke Smoke { get; init; }

    protected override void OnCreated()
    {
        Smoke.Initialise();
        ChangeSmokeStrength();
    }

    private void ChangeSmokeStrength()
    {
        Smoke.SmokeStrength = _smokeStrengths.Next();
        Log.Information($"Set smoke strength to: {Smoke.SmokeStrength}");
        CallAfter(IntervalInS, ChangeSmokeStrength);
    }
}
