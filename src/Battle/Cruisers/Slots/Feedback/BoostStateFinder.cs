using Ironwake.Buildables.Buildings;

namespace Ironwake.Cruisers.Slots.Feedback;

/// <summary>A booster shows only where it has something to boost.</summary>
public static class BoostStateFinder
{
    public static BoostState FindState(int numOfLocalBoosters, IBuilding? building)
    {
        if (building is not { IsBoostable: true })
            return BoostState.Off;

        return numOfLocalBoosters switch
        {
            0 => BoostState.Off,
            1 => BoostState.Single,
            _ => BoostState.Double,
        };
    }
}
