using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>The informator's orders. They are looked over in each frame in which it is seen.</summary>
public sealed class InformatorButtons : SceneComponent
{
    private OrderButton[] _orderButtons = [];

    public required RepairButtonController RepairButton { get; init; }

    public required ChooseTargetButtonController ChooseTargetButton { get; init; }

    public required DeleteButtonController DeleteButton { get; init; }

    public required ToggleDroneButtonController ToggleDronesButton { get; init; }

    public required ExtendInformatorButtonController ExtendButton { get; init; }

    public ITarget? SelectedItem
    {
        private get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Initialise(BattleHudArgs args, SlidingPanel extendedPanel)
    {
        ExtendButton.Initialise(args.UISoundPlayer, extendedPanel);
        _orderButtons = [RepairButton, ChooseTargetButton, DeleteButton, ToggleDronesButton];
        foreach (OrderButton button in _orderButtons)
            button.Initialise(args);

        Refresh();
    }

    protected override void OnLateFrame() => Refresh();

    private void Refresh()
    {
        ITarget? item = SelectedItem.IsAlive() && SelectedItem.IsInScene ? SelectedItem : null;
        foreach (OrderButton button in _orderButtons)
            button.Refresh(item);
    }
}

/// <summary>An order for what the informator shows. It is there only where it makes sense, and looks chosen while it holds.</summary>
public abstract class OrderButton : CanvasGroupButton, IButton
{
    /// <summary>Nothing while the button is hidden.</summary>
    protected ITarget? Item { get; private set; }

    protected BattleHudArgs Args { get; private set; } = null!;

    public virtual void Initialise(BattleHudArgs args)
    {
        Args = args;
        Initialise(args.UISoundPlayer);
    }

    /// <param name="item">Something that is alive in the battle, or nothing.</param>
    public void Refresh(ITarget? item)
    {
        Item = item is not null && AppliesTo(item) ? item : null;
        IsVisible = Item is not null;
        IsSelected = Item is not null && Holds(Item);
    }

    protected static bool IsOwn(ITarget item) => item.Faction == FactoryProvider.Role.OwnFaction;

    protected override void OnClicked()
    {
        base.OnClicked();
        if (Item is not null)
            Give(Item);
    }

    protected abstract bool AppliesTo(ITarget item);

    protected virtual bool Holds(ITarget item) => false;

    /// <summary>What a click does.</summary>
    protected virtual void Give(ITarget item) { }
}

/// <summary>Sends drones to some work: as many as it needs if it has none, then all, then the rest back.</summary>
public abstract class DronesButton : OrderButton
{
    protected override bool Holds(ITarget item) => FindNumOfDrones(item) == Args.PlayerCruiser.Status.NumOfDrones.Value;

    protected abstract int? FindNumOfDrones(ITarget item);
}

/// <summary>Sends the drones to mend something, or back.</summary>
public sealed class RepairButtonController : DronesButton
{
    protected override bool AppliesTo(ITarget item) => IsOwn(item) && item.RepairCommand.CanExecute;

    protected override int? FindNumOfDrones(ITarget item) => Args.PlayerCruiser.Status.GetRepairDrones(item).Value;

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleRepair(item);
}

/// <summary>Makes something the target of all weapons, or lets them choose again.</summary>
public sealed class ChooseTargetButtonController : OrderButton
{
    protected override bool AppliesTo(ITarget item) => Args.Filters.ChooseTargetButtonVisibilityFilter.IsMatch(item);

    protected override bool Holds(ITarget item) =>
        Args.TargetHelper.UserChosenTarget is { } target && TargetId.Of(target) == TargetId.Of(item);

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleTarget(item);
}

/// <summary>Sends all drones to a building's work, or back.</summary>
public sealed class ToggleDroneButtonController : DronesButton
{
    protected override bool AppliesTo(ITarget item) => IsOwn(item) && item is IBuildable { ToggleDroneConsumerFocusCommand.CanExecute: true };

    protected override int? FindNumOfDrones(ITarget item) => ((IBuildable)item).DroneConsumer?.NumOfDrones;

    protected override void Give(ITarget item) => FactoryProvider.Orders.ToggleDroneFocus((IBuildable)item);
}
