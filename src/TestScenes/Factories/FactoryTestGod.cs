using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>Two factories that face each other and produce without end.</summary>
internal class FactoryTestGod : TestGodBase
{
    public required Factory FactoryFacingRight { get; init; }

    public required Factory FactoryFacingLeft { get; init; }

    public required UnitKey FacingRightUnit { get; init; }

    public required UnitKey FacingLeftUnit { get; init; }

    protected virtual Faction FactoryFacingLeftFaction => Faction.Blues;

    protected virtual Faction FactoryFacingRightFaction => Faction.Blues;

    protected override void Setup(Helper helper)
    {
        ICruiser left = helper.CreateCruiser(Direction.Right, FactoryFacingRightFaction);
        ICruiser right = helper.CreateCruiser(Direction.Left, FactoryFacingLeftFaction);
        BuildableInitialisationArgs leftSide = helper.CreateSide(left, right);
        BuildableInitialisationArgs rightSide = helper.CreateSide(right, left);

        Begin(FactoryFacingRight, leftSide).ProduceWhenComplete(FacingRightUnit);
        Begin(FactoryFacingLeft, rightSide).ProduceWhenComplete(FacingLeftUnit);
        OnStart();
    }

    protected virtual void OnStart() { }
}
