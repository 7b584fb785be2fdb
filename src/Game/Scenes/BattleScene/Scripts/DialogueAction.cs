using Ironwake.Data.BattleDialogue;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>A line of a script. It takes the place of whatever its speaker's bubble shows.</summary>
/// <param name="LocalizationKey">In the story's table.</param>
public sealed record DialogueAction(DialogueSpeaker Speaker, string LocalizationKey);
