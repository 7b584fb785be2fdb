namespace Ironwake.Data.BattleDialogue;

/// <summary>What in a battle may make a captain speak.</summary>
public enum DialogueEvent
{
    PlayerFirstDamage = 0,
    EnemyHealthBelow = 1,
    PlayerHealthBelow = 2,
}
