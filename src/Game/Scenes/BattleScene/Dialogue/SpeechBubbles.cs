using Ironwake.Data.BattleDialogue;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.BattleScene.Dialogue;

/// <summary>Where the two captains' words appear.</summary>
public sealed record SpeechBubbles(HeckleMessage Player, HeckleMessage Enemy)
{
    /// <summary>A line whose text is empty shows its key.</summary>
    public void Say(DialogueSpeaker speaker, LocTable table, string key, float durationInS)
    {
        string text = table.GetString(key);
        (speaker == DialogueSpeaker.Player ? Player : Enemy).ShowText(text.Length > 0 ? text : $"[{key}]", durationInS);
    }
}
