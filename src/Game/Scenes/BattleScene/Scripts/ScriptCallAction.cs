using Ironwake.Scenes.BattleScene.ChainBattles;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>A named command of a script.</summary>
/// <param name="Amount">For <see cref="ScriptCommand.ApplyDamageToEnemy"/>, the health that is lost.</param>
public sealed record ScriptCallAction(ScriptCommand Command, float Amount = 0)
{
    public void Invoke()
    {
        switch (Command)
        {
            case ScriptCommand.ApplyDamageToEnemy:
                ChainBattleController.ApplyDamageToEnemy(Amount);
                break;
            case ScriptCommand.MakeAICruiserInvincible:
                ChainBattleController.MakeAICruiserInvincible();
                break;
            case ScriptCommand.MakeAICruiserDamagable:
                ChainBattleController.MakeAICruiserDamagable();
                break;
            default:
                throw new InvalidOperationException($"Unknown script command: {Command}");
        }
    }
}
