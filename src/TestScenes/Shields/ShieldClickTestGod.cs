/*
 * Begins one shield generator and counts its Clicked events, so that a scene can check that
 * exactly one click arrived.
 */
using Ironwake.Buildables.Buildings.Shields;

namespace Ironwake.Scenes.Test.Shields;

/// <summary>A shield to click on.</summary>
internal sealed class ShieldClickTestGod : TestGodBase
{
    public required ShieldGenerator Generator { get; init; }

    public int NumOfClicks { get; private set; }

    protected override void Setup(Helper helper) => Begin(Generator, Left).Clicked += (_, _) => NumOfClicks++;
}
