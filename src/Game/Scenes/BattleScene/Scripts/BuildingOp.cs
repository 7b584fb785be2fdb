namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>What a script does on a slot.</summary>
public enum BuildingOp
{
    /// <summary>Builds on the slot, which must be free. If there is no such slot, takes that place among the free ones.</summary>
    Add = 0,

    Destroy = 1,

    /// <summary>Builds on the slot whatever stands there. Once a battle is under way, nobody knows which are free.</summary>
    Replace = 2,
}
