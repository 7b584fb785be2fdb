using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>Two fighters of different sides, with the whole sky to themselves.</summary>
internal sealed class DogfightTestsGod : TestGodBase
{
    public required FighterController LeftFighter { get; init; }

    public required FighterController RightFighter { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(RightFighter, helper.CreateSide(Right.ParentCruiser, Left.ParentCruiser, helper.CreateAircraftProvider()));
        Begin(LeftFighter, helper.CreateSide(Left.ParentCruiser, Right.ParentCruiser, helper.CreateAircraftProvider()));
    }
}
