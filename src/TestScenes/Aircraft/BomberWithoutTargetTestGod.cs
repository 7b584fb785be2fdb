using Ironwake.Buildables.Boost;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>A bomber that is offered nothing to attack, as while a Gauntlet's boss hides.</summary>
internal sealed class BomberWithoutTargetTestGod : TestGodBase
{
    private readonly GlobalBoostProviders _boosts = new();

    public required IUnit Bomber { get; init; }

    public void DoubleSpeed() => _boosts.AircraftBoostProviders.Add(new BoostProvider(2));

    protected override void Setup(Helper helper) => Begin(Bomber, new BuildableInitialisationArgs(
        helper,
        globalBoostProviders: _boosts,
        targetFactories: StandIn.For<ITargetFactories>()));
}
