using System.Globalization;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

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
