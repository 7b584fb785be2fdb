using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.UI.Panels;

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
