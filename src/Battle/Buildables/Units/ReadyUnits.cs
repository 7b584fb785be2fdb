using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units;

/// <summary>Units that come from no factory.</summary>
public static class ReadyUnits
{
    /// <summary>Puts a complete unit into the battle, which fights for the cruiser and is counted among its own.</summary>
    /// <param name="template">Of a kind that factories build too.</param>
    public static Unit Launch(IUnit template, Vector2 position, Cruiser cruiser) =>
        LaunchCopy(FactoryProvider.UnitPools.GetPool(template).TakeItem(), position, cruiser);

    /// <summary>The same for a unit that has been made already, because its kind has no pool.</summary>
    public static Unit LaunchCopy(Unit unit, Vector2 position, Cruiser cruiser)
    {
        // Aircraft plan their route from where they are activated.
        unit.Rotation = cruiser.Rotation;
        unit.Position = position;
        CruiserSpecificFactories factories = cruiser.CruiserSpecificFactories;
        unit.Activate(new BuildableActivationArgs(cruiser, factories.EnemyCruiser, factories));

        // The same cost for a single drone, which every cruiser has. It is needed for no time at all.
        int numOfDrones = unit.NumOfDronesRequired;
        unit.NumOfDronesRequired = 1;
        unit.BuildTimeInS *= numOfDrones;
        unit.StartConstruction();
        cruiser.UnitMonitor.RegisterExternalUnit(unit);
        unit.FinishConstruction();
        unit.NumOfDronesRequired = numOfDrones;
        unit.BuildTimeInS /= numOfDrones;
        return unit;
    }
}
