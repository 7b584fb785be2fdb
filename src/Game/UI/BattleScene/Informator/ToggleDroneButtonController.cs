using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Sends all drones to a building's work, or back.</summary>
public sealed class ToggleDroneButtonController : OrderButton
{
    protected override bool AppliesTo(ITarget item) => IsOwn(item) && item is IBuildable { ToggleDroneConsumerFocusCommand.CanExecute: true };

    protected override bool Holds(ITarget item) => AreAllDrones(((IBuildable)item).DroneConsumer?.NumOfDrones);

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleDroneFocus((IBuildable)item);
}
