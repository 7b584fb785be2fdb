namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>The difficulties at which a point of a script acts. Each is named one step below where it begins.</summary>
public enum SequenceDifficultyBand
{
    /// <summary>At all of them.</summary>
    EasyUp = 0,

    /// <summary>At <see cref="Data.Settings.Difficulty.Hard"/> and <see cref="Data.Settings.Difficulty.Harder"/>.</summary>
    RegularUp = 1,

    /// <summary>Only at <see cref="Data.Settings.Difficulty.Harder"/>.</summary>
    Hard = 2,
}
