/*
 * Tells which of a battle's two captains says a line.
 */
namespace Ironwake.Data.BattleDialogue;

public enum DialogueSpeaker
{
    Player = 0,
    Enemy = 1,
}
