namespace Ironwake.Scenes.Test.Balancing.Defensives;

internal sealed class AntiSeaBalancingTest(Stage stage) : DefenceBuildingBalancingTest(stage, Buildings.NavalFactory);
