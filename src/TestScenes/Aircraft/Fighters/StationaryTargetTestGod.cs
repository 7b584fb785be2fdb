namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>Fighters that each attack a target of their own which hangs in the air.</summary>
internal sealed class StationaryTargetTestGod : PatrollingTargetTestGod
{
    protected override void Setup(Helper helper)
    {
        Targets.ForEach(target => target.UseDummyMovementController = true);
        base.Setup(helper);
    }
}
