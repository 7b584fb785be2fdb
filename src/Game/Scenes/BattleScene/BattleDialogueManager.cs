using Ironwake.Cruisers;
using Ironwake.Data.BattleDialogue;
using Ironwake.Engine;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Plays a battle's radio lines one at a time, each when its time or its event has come.</summary>
public sealed class BattleDialogueManager : SceneComponent
{
    // In their order, which settles who speaks first when two are due together.
    private readonly List<DialogueLine> _pendingLines = [];

    private SpeechBubbles? _bubbles;
    private ICruiser _playerCruiser = null!;
    private ICruiser _enemyCruiser = null!;
    private CruiserDamageMonitor? _playerDamageMonitor;
    private bool _wasPlayerDamaged;
    private float _silentAt;

    /// <returns>Whether the battle has any lines.</returns>
    public bool Initialise(string battleId, SpeechBubbles bubbles, ICruiser playerCruiser, ICruiser enemyCruiser)
    {
        List<BattleDialogueEntry> entries = BattleDialogueDatabase.GetDialogueForBattle(battleId);
        if (entries.Count == 0)
            return false;

        (_bubbles, _playerCruiser, _enemyCruiser) = (bubbles, playerCruiser, enemyCruiser);
        bubbles.Player.ManuallyDismissed += OnManuallyDismissed;
        bubbles.Enemy.ManuallyDismissed += OnManuallyDismissed;
        _playerDamageMonitor = new CruiserDamageMonitor(playerCruiser);
        _playerDamageMonitor.CruiserOrBuildingDamaged += (_, _) => _wasPlayerDamaged = true;

        foreach (BattleDialogueEntry entry in entries)
            _pendingLines.Add(new DialogueLine(entry) { EligibleTime = GameHost.Current.Clock.Time + entry.TimeS ?? float.MaxValue });
        return true;
    }

    public void OnBattleEnded() => _pendingLines.Clear();

    protected override void OnFrame()
    {
        float now = GameHost.Current.Clock.Time;
        DialogueLine? next = null;
        foreach (DialogueLine line in _pendingLines)
        {
            if (line.EligibleTime > now && HasHappened(line.Entry))
                line.EligibleTime = now;
            if (line.EligibleTime <= now && (next is null || line.EligibleTime < next.EligibleTime))
                next = line;
        }

        if (next is null || now < _silentAt)
            return;

        _pendingLines.Remove(next);
        _silentAt = now + next.Entry.DurationS;
        _bubbles!.Say(next.Entry.Speaker, LocTableCache.BattleDialogueTable, next.Entry.LocKey, next.Entry.DurationS);
    }

    protected override void OnGone()
    {
        _playerDamageMonitor?.DisposeManagedState();
        if (_bubbles is null)
            return;

        _bubbles.Player.ManuallyDismissed -= OnManuallyDismissed;
        _bubbles.Enemy.ManuallyDismissed -= OnManuallyDismissed;
    }

    private static bool IsHealthBelow(ICruiser cruiser, float? share) =>
        share is { } value && cruiser.Exists() && cruiser.Health / cruiser.MaxHealth <= Math.Clamp(value, 0, 1);

    private bool HasHappened(BattleDialogueEntry entry) => entry.Event switch
    {
        null => false,
        DialogueEvent.PlayerFirstDamage => _wasPlayerDamaged,
        DialogueEvent.EnemyHealthBelow => IsHealthBelow(_enemyCruiser, entry.EventValue),
        DialogueEvent.PlayerHealthBelow => IsHealthBelow(_playerCruiser, entry.EventValue),
        _ => throw new InvalidOperationException($"Unknown dialogue event: {entry.Event}"),
    };

    private void OnManuallyDismissed(object? sender, EventArgs e) => _silentAt = 0;

    private sealed class DialogueLine(BattleDialogueEntry entry)
    {
        public BattleDialogueEntry Entry => entry;

        /// <summary>The game time from which it may be said.</summary>
        public float EligibleTime { get; set; }
    }
}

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
