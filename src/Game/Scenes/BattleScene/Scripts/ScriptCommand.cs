namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>The hooks of the <see cref="ChainBattles.ChainBattleController"/> that a script can call.</summary>
public enum ScriptCommand
{
    ApplyDamageToEnemy,
    MakeAICruiserInvincible,
    MakeAICruiserDamagable,
}
