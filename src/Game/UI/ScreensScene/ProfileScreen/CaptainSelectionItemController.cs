using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>One of the player's captains in a list to choose from.</summary>
public sealed class CaptainSelectionItemController : SceneComponent
{
    public required Image CaptainImage { get; init; }

    public required Label CaptainName { get; init; }

    public required CanvasGroupButton ClickingArea { get; init; }

    /// <param name="onClicked">Gets the captain's index.</param>
    public void StaticInitialise(SingleSoundPlayer soundPlayer, Sprite? spriteCaptain, Action<int> onClicked, int index)
    {
        string key = StaticData.Captains[index].NameStringKeyBase;
        SceneObject.Name = key;
        CaptainImage.Sprite = spriteCaptain;
        CaptainName.Text = LocTableCache.CommonTable.GetString(key);
        ClickingArea.Initialise(soundPlayer, () => onClicked(index));
    }

    public void SetClicked(bool isClicked) => ClickingArea.IsSelected = isClicked;
}
