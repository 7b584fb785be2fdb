using Ironwake.Data.Static.Strategies;

namespace Ironwake.AI.BuildOrders;

/// <summary>Shares slots out: one to each request, those with a high focus first, and then the rest among those alone.</summary>
public sealed class SlotAssigner
{
    public void AssignSlots(IEnumerable<OffensiveRequest> slotRequests, int numOfSlotsAvailable)
    {
        ILookup<OffensiveFocus, OffensiveRequest> byFocus = slotRequests.ToLookup(request => request.Focus);
        int numOfSlotsUsed = AssignSlotsToRequests(byFocus[OffensiveFocus.High], numOfSlotsAvailable, 0);
        numOfSlotsUsed = AssignSlotsToRequests(byFocus[OffensiveFocus.Low], numOfSlotsAvailable, numOfSlotsUsed);

        while (byFocus.Contains(OffensiveFocus.High) && numOfSlotsUsed < numOfSlotsAvailable)
            numOfSlotsUsed = AssignSlotsToRequests(byFocus[OffensiveFocus.High], numOfSlotsAvailable, numOfSlotsUsed);
    }

    private static int AssignSlotsToRequests(IEnumerable<OffensiveRequest> requests, int numOfPlatformSlots, int numOfSlotsUsed)
    {
        foreach (OffensiveRequest request in requests.Take(numOfPlatformSlots - numOfSlotsUsed))
        {
            request.NumOfSlotsToUse++;
            numOfSlotsUsed++;
        }

        return numOfSlotsUsed;
    }
}
