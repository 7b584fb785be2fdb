using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Sends the drones to mend something, or back.</summary>
public sealed class RepairButtonController : OrderButton
{
    protected override bool AppliesTo(ITarget item) => IsOwn(item) && item.RepairCommand.CanExecute;

    protected override bool Holds(ITarget item) => AreAllDrones(Args.PlayerCruiser.Status.GetRepairDrones(item).Value);

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleRepair(item);
}
