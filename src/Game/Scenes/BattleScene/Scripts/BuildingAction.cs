using Ironwake.Utils;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>A building that a script puts up or blows up. One drone is enough for it, and has all the work to do.</summary>
public sealed record BuildingAction
{
    public BuildingOp Operation { get; init; }

    /// <summary>Not needed to destroy.</summary>
    public PrefabKeyName PrefabKeyName { get; init; } = PrefabKeyName.None;

    /// <summary>The slot's index in the hull's row.</summary>
    public required byte SlotID { get; init; }

    /// <summary>Whether the building is complete at once.</summary>
    public bool IgnoreBuildTime { get; init; }

    public override string ToString() => $"{{\n\tPrefabKey: {PrefabKeyName}\n\tSlot: {SlotID}\n\tIgnoreBuildTime: {IgnoreBuildTime}\n}}";
}
