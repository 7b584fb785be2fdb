using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Makes something the target of all weapons, or lets them choose again.</summary>
public sealed class ChooseTargetButtonController : OrderButton
{
    protected override bool AppliesTo(ITarget item) => Args.Filters.ChooseTargetButtonVisibilityFilter.IsMatch(item);

    protected override bool Holds(ITarget item) => Args.TargetHelper.UserChosenTarget == item;

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleTarget(item);
}
