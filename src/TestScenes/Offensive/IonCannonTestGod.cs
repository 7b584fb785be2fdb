namespace Ironwake.Scenes.Test.Offensive;

/// <summary>An ion cannon aims at a cruiser, with a ship and a factory in the way.</summary>
internal sealed class IonCannonTestGod : TestGodBase
{
    public required IBuilding IonCannon { get; init; }
    public required IUnit EnemyShip { get; init; }
    public required IBuilding EnemyNavalFactory { get; init; }
    public required TestTarget EnemyCruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(EnemyShip, Faction.Reds, Direction.Left);
        Begin(EnemyNavalFactory, Faction.Reds);
        Begin(IonCannon, new BuildableInitialisationArgs(helper, targetFactories: helper.CreateTargetFactories(EnemyCruiser.StageObject)));
    }
}
