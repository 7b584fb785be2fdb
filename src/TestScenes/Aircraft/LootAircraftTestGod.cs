using Ironwake.Gauntlet;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>Two carriers of treasure: one gets away, the other can be shot down.</summary>
internal sealed class LootAircraftTestGod : TestGodBase
{
    public required IUnit Victim { get; init; }

    public required IUnit Escapee { get; init; }

    public int NumOfDroppedCrates { get; private set; }

    public int NumOfRedUnits => Right.ParentCruiser.UnitTargets.Aircraft.Count;

    public void ShootDown() => Victim.Destroy();

    protected override void Setup(Helper helper)
    {
        GauntletTreasureDrop.Dropped += OnDropped;
        Begin(Victim, Right);
        Begin(Escapee, Right);
    }

    protected override void OnGone()
    {
        GauntletTreasureDrop.Dropped -= OnDropped;
        base.OnGone();
    }

    private void OnDropped(Vector2 place, int numOfCrates) => NumOfDroppedCrates += numOfCrates;
}
