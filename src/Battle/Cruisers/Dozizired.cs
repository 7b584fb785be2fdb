using Ironwake.Buildables.Boost;

namespace Ironwake.Cruisers;

/// <summary>A hull that builds shields fast, but not where new players meet it first.</summary>
public sealed class Dozizired(HullSettings settings) : Cruiser(settings)
{
    private const int FirstEncounter = 2;

    public override void Initialise(CruiserArgs args)
    {
        base.Initialise(args);
        if (Commander == Commander.Computer && args.LevelNum == FirstEncounter)
            RemoveBoost(new BoostStats(BoostType.BuildRateShield));
    }
}
