using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Tests.Buildables;

/// <summary>A building that does nothing but stand there, built in 40 drone-seconds.</summary>
internal sealed class TestBuilding() : Building(new BuildingSettings
{
    KeyName = "Test",
    MaxHealth = 100,
    NumOfDronesRequired = 4,
    BuildTimeInS = 10,
    Category = BuildingCategory.Defence,
    SlotType = SlotType.Deck,
})
{
    public Boostable Boosted { get; } = new(1);

    /// <summary>Lets its health never change again.</summary>
    public void Freeze() => HealthTracker.State = HealthTrackerState.Immutable;

    public override void Activate(BuildingActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        LocalBoosterBoostableGroup.AddBoostable(Boosted);
    }
}
