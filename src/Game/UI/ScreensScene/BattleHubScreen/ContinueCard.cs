using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Shows which level of the campaign comes next, and against whom.</summary>
public sealed class ContinueCard : SceneComponent
{
    public required Label Subtitle { get; init; }

    public required Image EnemyPortrait { get; init; }

    public required IScenery Scenery { get; init; }

    public required IHullPicture EnemyHull { get; init; }

    public void Show(int levelNum)
    {
        Level level = StaticData.Levels[levelNum - 1];
        string enemyName = LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].EnemyNameKey);
        Subtitle.Text = string.Format(LocTableCache.ScreensSceneTable.GetString("ContinueCampaignDescription"), levelNum, enemyName);
        EnemyPortrait.Sprite = CaptainPortraits.Of(level.Captain);
        Scenery.ShowSky(level.SkyMaterialName, StaticData.LevelBackgrounds[levelNum].SpriteName);
        EnemyHull.Show(level.Hull);
    }
}
