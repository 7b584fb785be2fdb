using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Scraps a building when it has been held for a moment; one whose work hasn't begun, at once.</summary>
public sealed class DeleteButtonController : OrderButton
{
    private const int NUMBER_OF_ACTIVE_STATES = 3;

    // What the press began on, until it is deleted or let go.
    private IBuilding? _doomed;

    /// <summary>Takes no pointer during a press, so that no preview comes between.</summary>
    public required CanvasGroup BuildingMenu { get; init; }

    /// <summary>Fills up step by step during a press.</summary>
    public required Image ActiveImage { get; init; }

    /// <summary>The real time from one step to the next.</summary>
    public float LightUpIntervalS { get; init; } = 0.25f;

    protected override SoundKey? ClickSound => null;

    public override void Initialise(BattleHudArgs args)
    {
        base.Initialise(args);
        ShowPress(isHeld: false);

        LongPressIdentifier press = new(this, TimeIW.Instance, FactoryProvider.UpdaterProvider.PerFrameUpdater, LightUpIntervalS);
        press.LongPressStart += (_, _) => BeginPress();
        press.LongPressInterval += (_, _) => Advance(press.IntervalNumber);
        press.LongPressEnd += (_, _) => ShowPress(isHeld: false);
    }

    protected override bool AppliesTo(ITarget item) => Args.Filters.DeleteButtonVisibilityFilter.IsMatch(item);

    private void BeginPress()
    {
        ShowPress(isHeld: true);
        Args.UISoundPlayer.PlaySoundAsync(SoundKeys.UI.Delete).Forget("The sound of deleting");
        Advance(_doomed?.BuildableState == BuildableState.NotStarted ? NUMBER_OF_ACTIVE_STATES : 0);
    }

    private void Advance(int interval)
    {
        ActiveImage.FillAmount = (interval + 1f) / NUMBER_OF_ACTIVE_STATES;
        if (interval < NUMBER_OF_ACTIVE_STATES || _doomed is not { } building)
            return;

        _doomed = null;
        Args.UIManager.HideItemDetails();
        FactoryProvider.Orders.DeleteBuilding(building);
    }

    private void ShowPress(bool isHeld)
    {
        _doomed = isHeld ? Item as IBuilding : null;
        ActiveImage.IsEnabled = isHeld;
        BuildingMenu.IsInteractable = BuildingMenu.CatchesPointer = !isHeld;
    }
}
