namespace Ironwake.Data.BattleDialogue;

/// <summary>
/// A line that a captain says during a battle: at its time or at its event, whichever comes first, or never if it has
/// neither.
/// </summary>
/// <param name="BattleId">"LV" or "SQ" and the number of the level or side quest in three digits.</param>
/// <param name="Order">The line's place in its battle.</param>
/// <param name="LocKey">The key of the line's text.</param>
/// <param name="TimeS">Seconds since the battle began.</param>
/// <param name="EventValue">The share of health at which an event about health happens.</param>
/// <param name="DurationS">How many seconds the line stays.</param>
public sealed record BattleDialogueEntry(
    string BattleId,
    int Order,
    DialogueSpeaker Speaker,
    string LocKey,
    float? TimeS,
    DialogueEvent? Event,
    float? EventValue,
    float DurationS)
{
    public override string ToString()
    {
        string time = TimeS is null ? "no-time" : $"{TimeS}s";
        string cause = Event is null ? "no-event" : EventValue is null ? $"{Event}" : $"{Event}({EventValue})";
        return $"BattleDialogueEntry: {BattleId}#{Order} {Speaker}:{LocKey} @{time} {cause} for {DurationS}s";
    }
}
