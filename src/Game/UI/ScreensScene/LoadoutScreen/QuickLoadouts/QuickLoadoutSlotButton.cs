using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.QuickLoadouts;

/// <summary>One of the quick loadouts. The active one shows itself as chosen.</summary>
public sealed class QuickLoadoutSlotButton : CanvasGroupButton
{
    public required int SlotIndex { get; init; }

    public required SceneObject SlotLabel { get; init; }

    /// <summary>Takes the label's place while the slot's templates load.</summary>
    public required SceneObject BusyIndicator { get; init; }

    public void Configure(QuickLoadoutsController controller, SingleSoundPlayer soundPlayer)
    {
        Initialise(soundPlayer, () => controller.SelectSlotAsync(SlotIndex).Forget("Changing the quick loadout"));
        SetBusy(false);
    }

    public void SetBusy(bool isBusy)
    {
        BusyIndicator.IsActive = isBusy;
        SlotLabel.IsActive = !isBusy;
    }
}
