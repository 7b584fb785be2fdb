using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>What the scenes with factories have in common.</summary>
internal static class FactorySteps
{
    /// <summary>Lets the factory make such units from its completion on.</summary>
    public static void ProduceWhenComplete(this IFactory factory, UnitKey unit) =>
        factory.CompletedBuildable += (_, _) => factory.Produce(unit);

    public static void Produce(this IFactory factory, UnitKey unit) => factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(unit));

    /// <summary>The units of the factory's cruiser that are complete and alive.</summary>
    public static List<IUnit> FindFinishedUnits(this IFactory factory) =>
        [.. factory.ParentCruiser!.UnitMonitor.AliveUnits.Where(unit => unit.BuildableState == BuildableState.Completed)];
}
