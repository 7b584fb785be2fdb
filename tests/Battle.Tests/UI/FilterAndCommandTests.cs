using Ironwake.UI;

namespace Ironwake.Tests.UI;

public sealed class FilterAndCommandTests
{
    [Fact]
    public void ACompositeFilterIsAMasterSwitchWithAValueOfItsOwn()
    {
        BroadcastingFilter zoom = new(false);
        BroadcastingFilter swipe = new(true);
        CompositeBroadcastingFilter all = new(true, zoom, swipe);
        Assert.True(zoom.IsMatch);

        List<string> changes = [];
        zoom.PotentialMatchChange += (_, _) => changes.Add("zoom");
        swipe.PotentialMatchChange += (_, _) => changes.Add("swipe");
        all.PotentialMatchChange += (_, _) => changes.Add("all");

        swipe.IsMatch = false;
        all.IsMatch = true;
        Assert.False(swipe.IsMatch);

        all.IsMatch = false;
        Assert.Equal(["swipe", "zoom", "all"], changes);
    }

    [Fact]
    public void ACommandLeavesItToTheCallerToAskFirst()
    {
        bool canExecute = false;
        int calls = 0;
        Command command = new(() => calls++, () => canExecute);

        command.ExecuteIfPossible();
        Assert.Equal(0, calls);
        command.Execute();
        Assert.Equal(1, calls);

        canExecute = true;
        command.ExecuteIfPossible();
        Assert.Equal(2, calls);
    }
}
