using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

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
