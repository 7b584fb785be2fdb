namespace Ironwake.Utils.BattleScene.Update;

/// <summary>A tick that can be switched off; its subscribers stay.</summary>
public interface ISwitchableUpdater : IUpdater
{
    bool Enabled { get; set; }
}
