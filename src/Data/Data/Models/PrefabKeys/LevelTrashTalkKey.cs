namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names what the captains say to each other before a battle.</summary>
public sealed class LevelTrashTalkKey(int levelNum, bool isSideQuest)
    : PrefabKey($"{(isSideQuest ? "SideQuestTrashTalkData" : "TrashTalkData")} ({levelNum}) Variant")
{
    protected override string PrefabPathPrefix => "Prefabs/ScreensScene/TrashScreen/";
}
