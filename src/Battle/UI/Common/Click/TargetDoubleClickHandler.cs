using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.Common.Click;

/// <summary>Tells the player's whole cruiser to attack the enemy's building or cruiser, or to stop it.</summary>
public sealed class TargetDoubleClickHandler : IDoubleClickHandler<ITarget>
{
    public void OnDoubleClick(ITarget clicked) => FactoryProvider.Orders.ToggleTarget(clicked);
}
