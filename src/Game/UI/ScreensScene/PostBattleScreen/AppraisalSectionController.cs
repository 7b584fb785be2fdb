using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>What the drones have to say about the battle, perhaps with a button that reveals the loot.</summary>
public sealed class AppraisalSectionController : SceneComponent
{
    public required Label AppraisalDroneText { get; init; }

    public required CanvasGroupButton LootButton { get; init; }

    public void Initialise(string text, SingleSoundPlayer soundPlayer, Action? showLoot = null)
    {
        AppraisalDroneText.Text = text;
        LootButton.SceneObject.IsActive = showLoot is not null;
        if (showLoot is not null)
            LootButton.Initialise(soundPlayer, showLoot);

        SceneObject.IsActive = true;
    }
}
