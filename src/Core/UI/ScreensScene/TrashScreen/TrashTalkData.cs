using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.UI.ScreensScene.TrashScreen;

/// <summary>Who taunts whom before a level or side quest, and with which texts.</summary>
public sealed class TrashTalkData
{
    private readonly string _textKeyBase;

    /// <param name="textKeyPrefix">Comes before the number in the texts' keys.</param>
    public TrashTalkData(int num, CaptainExoKey enemyCaptain, bool playerTalksFirst, string textKeyPrefix)
    {
        _textKeyBase = $"{textKeyPrefix}{num}";
        EnemyExoPrefabKey = enemyCaptain;
        EnemySpritePath =
            CaptainPortraits.Folder + StaticData.GetCaptainSpriteFilename(StaticData.GetCaptainIdFromExoKey(enemyCaptain));
        PlayerTalksFirst = playerTalksFirst;
    }

    public string EnemySpritePath { get; }

    public CaptainExoKey EnemyExoPrefabKey { get; }

    public bool PlayerTalksFirst { get; }

    public string EnemyNameKey => _textKeyBase + "/name";

    public string EnemyTextKey => _textKeyBase + "/EnemyText";

    public string PlayerTextKey => _textKeyBase + "/PlayerText";

    /// <summary>What the drones say about the battle once it is won.</summary>
    public string AppraisalDroneTextKey => _textKeyBase + "/DroneText";
}
