/*
 * Tests the monitors that turn a target's health into threshold events and states, by setting the
 * health of a substitute and raising its event.
 */
using Ironwake.Buildables;
using Ironwake.Cruisers;
using NSubstitute;

namespace Ironwake.Tests.Cruisers;

public sealed class HealthMonitorTests
{
    private readonly ITarget _target = Substitute.For<ITarget>();

    public HealthMonitorTests() => _target.MaxHealth.Returns(1000);

    [Fact]
    public void EachCrossingOfTheLineIsReportedOnce()
    {
        // The line lies at 0.3 of 1000, which is 300. Exactly 300 isn't below it: 299 drops, the
        // return to 300 rises and 290 drops again.
        HealthThresholdMonitor monitor = new(_target, 0.3f);
        List<string> events = [];
        monitor.DroppedBelowThreshold += (_, _) => events.Add("dropped");
        monitor.RoseAboveThreshold += (_, _) => events.Add("rose");

        foreach (float health in new[] { 500, 300, 299, 100, 300, 350, 290 })
            SetHealth(health);

        Assert.Equal(["dropped", "rose", "dropped"], events);
    }

    /// <summary>
    /// The values sit on the borders: 670 of 1000 is still slightly damaged, 669 no longer.
    /// </summary>
    [Theory]
    [InlineData(1000, HealthState.FullHealth)]
    [InlineData(999, HealthState.SlightlyDamaged)]
    [InlineData(670, HealthState.SlightlyDamaged)]
    [InlineData(669, HealthState.Damaged)]
    [InlineData(329, HealthState.SeverelyDamaged)]
    public void HealthIsSortedIntoStates(float health, HealthState expected)
    {
        HealthStateMonitor monitor = new(_target);
        SetHealth(health);
        Assert.Equal(expected, monitor.HealthState);

        _target.Destroyed += Raise.EventWith(_target, new DestroyedEventArgs(_target));
        Assert.Equal(HealthState.NoHealth, monitor.HealthState);
    }

    private void SetHealth(float health)
    {
        // Health comes first, because the monitors read it when the event is raised.
        _target.Health.Returns(health);
        _target.HealthChanged += Raise.Event<EventHandler>(_target, EventArgs.Empty);
    }
}
