using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>Units that a script puts into the battle, ready to fight.</summary>
public sealed record UnitAction
{
    public required PrefabKeyName PrefabKeyName { get; init; }

    /// <summary>In metres from the middle of the battle.</summary>
    public required float PositionX { get; init; }

    public float PositionY { get; init; }

    /// <summary>A single unit isn't scattered.</summary>
    public SpawnArea SpawnArea { get; init; }

    public byte Amount { get; init; } = 1;

    public bool PositionYIsRelativeToWaterLine { get; init; }

    /// <summary>Whether a ship lies as deep as one from a factory.</summary>
    public bool ApplyNavalYSpawnOffset { get; init; } = true;

    public Vector2 Position => new(PositionX, PositionY);

    public override string ToString() =>
        $"{{\n\tPrefabKey: {PrefabKeyName}\n\tPosition: {Position}\n\tArea: {SpawnArea}\n\tAmount: {Amount}" +
        $"\n\tApplyNavalYSpawnOffset: {ApplyNavalYSpawnOffset}\n}}";
}
