using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>One of the player's heckles in the profile's list.</summary>
public sealed class HeckleItemContainerV3 : SceneComponent
{
    private ProfileDetailsController _profileDetails = null!;

    public required Label HeckleIDText { get; init; }

    public required Label HeckleMessageText { get; init; }

    public required CanvasGroupButton ClickingArea { get; init; }

    /// <summary>Seen while the heckle is in one of the slots.</summary>
    public required SceneObject SelectedFeedback { get; init; }

    public int Index { get; private set; }

    public static string IdOf(int heckleIndex) => $"{heckleIndex:000}";

    public static string TextOf(int heckleIndex) => LocTableCache.HecklesTable.GetString(StaticData.Heckles[heckleIndex].StringKeyBase);

    public void StaticInitialise(SingleSoundPlayer soundPlayer, ProfileDetailsController profileDetails, int index)
    {
        _profileDetails = profileDetails;
        Index = index;
        SceneObject.Name = StaticData.Heckles[index].StringKeyBase;
        HeckleIDText.Text = IdOf(index);
        HeckleMessageText.Text = TextOf(index);
        ClickingArea.Initialise(soundPlayer, OnClicked);
    }

    public void SetClicked(bool isClicked) => ClickingArea.IsSelected = isClicked;

    public void SetSelected(bool isSelected) => SelectedFeedback.IsActive = isSelected;

    private void OnClicked() => _profileDetails.ShowHeckle(Index);
}
