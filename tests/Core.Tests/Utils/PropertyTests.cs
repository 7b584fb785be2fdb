using Ironwake.Utils.Properties;

namespace Ironwake.Tests.Utils;

public sealed class PropertyTests
{
    [Fact]
    public void OnlyARealChangeIsAnnouncedAndTheViewPassesItOn()
    {
        SettableBroadcastingProperty<float> settable = new(0);
        BroadcastingProperty<float> view = new(settable);
        List<(object? Sender, float Value)> changes = [];
        view.ValueChanged += (sender, _) => changes.Add((sender, view.Value));

        settable.Value = 0;
        settable.Value = 2;
        settable.Value = 2;
        settable.Value = float.NaN;
        settable.Value = float.NaN;

        Assert.Equal([(settable, 2), (settable, float.NaN)], changes);
    }

    [Fact]
    public void AHandlerMaySetTheValueAgain()
    {
        SettableBroadcastingProperty<int> property = new(0);
        List<int> seen = [];
        property.ValueChanged += (_, _) => property.Value = Math.Min(property.Value, 3);
        property.ValueChanged += (_, _) => seen.Add(property.Value);

        property.Value = 5;

        Assert.Equal([3, 3], seen);
    }
}
