using System.Globalization;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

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

/// <summary>For designers: a button for each level, to read what the drones say about it.</summary>
public sealed class AppraisalButtonsPanel : SceneComponent
{
    /// <summary>Adds one button to the panel.</summary>
    public required Func<AppraisalDroneTextButton> AddButton { get; init; }

    public void Initialise(AppraisalSectionController section, SingleSoundPlayer soundPlayer)
    {
        for (int levelNum = 1; levelNum <= StaticData.NUM_OF_LEVELS; levelNum++)
        {
            string text = LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].AppraisalDroneTextKey);
            AddButton().Initialise(section, text, soundPlayer, levelNum);
        }

        SceneObject.IsActive = true;
    }
}

/// <summary>Shows what the drones say about one level.</summary>
public sealed class AppraisalDroneTextButton : CanvasGroupButton
{
    public required Label LevelNumText { get; init; }

    public void Initialise(AppraisalSectionController section, string appraisalText, SingleSoundPlayer soundPlayer, int levelNum)
    {
        LevelNumText.Text = levelNum.ToString(CultureInfo.InvariantCulture);
        Initialise(soundPlayer, () => section.Initialise(appraisalText, soundPlayer));
    }
}
