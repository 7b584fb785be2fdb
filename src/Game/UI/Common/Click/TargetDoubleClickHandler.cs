using Ironwake.Buildables;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.Common.Click;

/// <summary>Tells the player's whole cruiser to attack the enemy's building or cruiser, or to stop it.</summary>
public sealed class TargetDoubleClickHandler(IUserChosenTargetHelper userChosenTargetHelper) : IDoubleClickHandler<ITarget>
{
    public void OnDoubleClick(ITarget clicked) => FactoryProvider.Orders.ToggleTarget(userChosenTargetHelper, clicked);
}
