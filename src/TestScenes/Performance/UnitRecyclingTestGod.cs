using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>A factory makes units without end, and each is destroyed a little later, so that its pool must reuse them.</summary>
internal class UnitRecyclingTestGod : TestGodBase
{
    public required IFactory Factory { get; init; }

    public required UnitKey Unit { get; init; }

    public required float TimeToDieInS { get; init; }

    public int NumOfCompleted { get; private set; }

    /// <summary>The units that had left the factory when their time came.</summary>
    public int NumOfMoved { get; private set; }

    protected override void Setup(Helper helper)
    {
        Factory.ProduceWhenComplete(Unit);
        Factory.UnitCompleted += OnUnitCompleted;
        Begin(Factory, Left);
    }

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e)
    {
        NumOfCompleted++;
        IUnit unit = e.CompletedUnit;
        Vector2 start = unit.Position;
        CallAfter(TimeToDieInS, () =>
        {
            if (Vector2.Distance(unit.Position, start) > 1)
                NumOfMoved++;
            unit.Destroy();
        });
    }
}
