namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names the placing of a side quest's background picture.</summary>
public sealed class SideQuestBackgroundImageStatsKey(int sideQuestNum)
    : PrefabKey($"BackgroundStatsSideQuest ({sideQuestNum}) Variant")
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Clouds/Background/";
}
