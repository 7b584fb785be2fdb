namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names the placing of a campaign level's background picture.</summary>
public sealed class LevelBackgroundImageStatsKey(int levelNum)
    : PrefabKey($"BackgroundStatsLevel ({levelNum}) Variant")
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Clouds/Background/";
}
