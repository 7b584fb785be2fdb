using Ironwake.AI.BuildOrders;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.Tests.AI;

public sealed class SlotAssignerTests
{
    [Theory]
    [InlineData("LL", 10, "11")]
    [InlineData("HH", 5, "32")]
    [InlineData("LH", 6, "15")]
    [InlineData("LH", 1, "01")]
    [InlineData("LH", -1, "00")]
    public void EachRequestGetsOneSlotAndTheFocusedOnesTheRest(string focuses, int slots, string expected)
    {
        List<OffensiveRequest> requests =
            [.. focuses.Select(focus => new OffensiveRequest(OffensiveType.Buildings, focus == 'H' ? OffensiveFocus.High : OffensiveFocus.Low))];

        new SlotAssigner().AssignSlots(requests, slots);

        Assert.Equal(expected, string.Concat(requests.Select(request => request.NumOfSlotsToUse)));
    }
}
