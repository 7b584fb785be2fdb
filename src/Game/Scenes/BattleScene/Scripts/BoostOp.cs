namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>What a script does to a cruiser's boosts of one type.</summary>
public enum BoostOp
{
    Add = 0,

    /// <summary>Ends all of them, the hull's own too.</summary>
    Remove = 1,

    /// <summary>Removes, then adds.</summary>
    Replace = 2,
}
