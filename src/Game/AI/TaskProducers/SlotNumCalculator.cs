using Ironwake.AI.ThreatMonitors;

namespace Ironwake.AI.TaskProducers;

/// <summary>How many slots a threat is worth.</summary>
public sealed class SlotNumCalculator(int roofSlotNum, int slotsForNoThreat, int slotsForLowThreat, int slotsForHighThreat)
{
    public int FindSlotNum(ThreatLevel threatLevel) => Math.Min(roofSlotNum, threatLevel switch
    {
        ThreatLevel.None => slotsForNoThreat,
        ThreatLevel.Low => slotsForLowThreat,
        ThreatLevel.High => slotsForHighThreat,
        _ => throw new ArgumentOutOfRangeException(nameof(threatLevel), threatLevel, null),
    });
}
