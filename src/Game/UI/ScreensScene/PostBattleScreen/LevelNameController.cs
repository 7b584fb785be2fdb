using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>Names a campaign level by its number and its enemy.</summary>
public sealed class LevelNameController : SceneComponent
{
    public required Label LevelName { get; init; }

    public void Initialise(int levelNum)
    {
        LevelName.Text = $"#{levelNum} {LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].EnemyNameKey)}";
        SceneObject.IsActive = true;
    }
}
