using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>Signal after signal sends a factory's bombers to their end, so that it reuses those that were kamikazes.</summary>
internal sealed class KamikazeRecyclingTestGod : TestGodBase
{
    private const int KamikazeDelayInS = 5;
    private const float LastingHealth = 1e6f;

    private static readonly Vector2[] Route = [new(-12, 10), new(12, 10)];

    /// <summary>Stands for the enemy cruiser, and outlasts every wave.</summary>
    public required Building Target { get; init; }

    public required IFactory AirFactory { get; init; }

    public int NumOfCompleted { get; private set; }

    protected override void Setup(Helper helper)
    {
        ICruiser enemyCruiser = helper.CreateCruiser(Begin(Target).StageObject);
        Target.OverrideMaxHealthAndFill(LastingHealth);
        Begin(AirFactory, new BuildableInitialisationArgs(helper, aircraftProvider: helper.CreateAircraftProvider(bomberPatrolPoints: Route)));
        AirFactory.ProduceWhenComplete(Units.Bomber);
        AirFactory.UnitCompleted += (_, _) => NumOfCompleted++;

        foreach ((int index, KamikazeSignal signal) in All<KamikazeSignal>().Index())
        {
            CallAfter(KamikazeDelayInS * (index + 1), () =>
            {
                helper.InitialiseBuilding(signal, enemyCruiser: enemyCruiser);
                signal.StartConstruction();
            });
        }
    }
}
