using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

// Every visit begins at the player's hull, or at the profile if that was asked for.
public sealed partial class InfiniteLoadoutScreenController
{
    private const float SaveDelayInS = 0.75f;

    private bool _openWithProfile;

    public void SetOpenProfileOnPresent() => _openWithProfile = true;

    public void SetCategoryBarVisible(bool isVisible) => CategoryButtonsPanel.SceneObject.IsActive = isVisible;

    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        SetCategoryBarVisible(false);
        LoadBuildingAndUnitPanelsThenShowCategoryBar().Forget("Filling the loadout");
        SelectCruiserButton.SyncWithPlayerLoadout();
        QuickLoadouts.RefreshAllSlotVisuals();
        if (_openWithProfile)
        {
            _openWithProfile = false;
            ShowProfile();
            return;
        }

        ItemPanels.ShowItemsPanel(ItemType.Hull);
        ShowPlayerHull();
        Context.SoundPlayer.PlaySoundAsync(SoundKeys.UI.Click).Forget("The sound of the loadout's opening");
        if (ScreensSceneGod.AutoQuitAfterLoadoutFlow)
            StartRoutine(AutoQuitFlowQuitAfterDelay());
    }

    /// <summary>The shop may have sold something that belongs here.</summary>
    public override void OnResuming() => OnPresenting(null);

    public override void OnDismissing()
    {
        base.OnDismissing();
        Context.DetailsManager.HideDetails();
        DataProvider.RequestSaveGameDebounced(SaveDelayInS);
    }

    public void ShowProfile() => ItemPanels.ShowItemsPanel(ItemType.Profile);

    public void ShowPlayerHull()
    {
        FocusSelectedHull();
        Context.FamilyTracker.Pulse(ItemFamily.Hulls);
    }

    private async Task LoadBuildingAndUnitPanelsThenShowCategoryBar()
    {
        StepTimer timer = new("LOADOUT", "LoadoutSceneGod.LoadBuildingAndUnitPanelsThenShowCategoryBar", "entered");
        await Task.Yield();
        if (!IsRunning)
            return;

        try
        {
            BuildingDetails.CollectAllBuildingVariants();
            BuildingDetails.RefreshToLoadoutSelection();
            timer.Record("buildings_refreshed");

            UnitDetails.CollectAllUnitVariants();
            UnitDetails.RefreshToLoadoutSelection();
            timer.Record("units_refreshed");
        }
        catch (Exception exception)
        {
            Log.Error($"[LoadoutSceneGod] Building/unit panel load failed: {exception.Message}");
        }

        SetCategoryBarVisible(true);
        timer.Record("category_navigation_presented");
    }

    private void FocusSelectedHull()
    {
        ItemsPanel hulls = ItemPanels.GetPanel(ItemType.Hull);
        if (hulls.AllButtons.FirstOrDefault(button => button.IsInLoadout) is not { } own)
            return;

        own.ShowDetails();
        hulls.RegisterSelection(own);
        hulls.ScrollToButton(own);
    }
}
