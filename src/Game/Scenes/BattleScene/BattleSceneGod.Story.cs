using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Scenes.BattleScene.Scripts;

namespace Ironwake.Scenes.BattleScene;

// What the captains say, and what the battle's script stages.
public sealed partial class BattleSceneGod
{
    /// <summary>Captains talk in battle once this level is won.</summary>
    private const int RadioLevel = 31;

    public SpeechBubbles SpeechBubbles => new(Hud.TopPanel.PlayerHeckleMessage, Hud.TopPanel.EnemyHeckleMessage);

    /// <summary>Only in a scripted battle, from a moment after its beginning.</summary>
    public BattleSequencer? BattleSequencer { get; private set; }

    private static bool IsRadioUnlocked => DataProvider.GameModel.CompletedLevels.Any(level => level.LevelNum >= RadioLevel);

    private void StartDialogue()
    {
        string conditions = $"radioUnlocked={IsRadioUnlocked}, hecklesAllowed={Settings.HecklesAllowed}";
        Log.Information($"[Dialogue] {conditions}, hasCustomDialogue={Setting.HasCustomDialogue}, mode={ApplicationModel.Mode}");

        if (!IsRadioUnlocked || !Settings.HecklesAllowed || ApplicationModel.IsTutorial)
            Log.Information($"[Dialogue] No dialogue/heckles: {conditions}");
        else if (Setting.HasCustomDialogue)
            StartRadioLines();
        else
            StartHeckles();
    }

    private void StartRadioLines()
    {
        Log.Information($"[Dialogue] Starting CSV dialogue for battleId={Setting.BattleId}");
        BattleDialogueManager radio = SceneObject.AddComponent<BattleDialogueManager>();
        if (!radio.Initialise(Setting.BattleId, SpeechBubbles, PlayerCruiser, AICruiser))
        {
            Log.Warning($"[Dialogue] CSV dialogue failed to start for battleId={Setting.BattleId}");
            return;
        }

        Log.Information("[Dialogue] CSV dialogue started successfully");
        GameEndMonitor.GameEnded += (_, _) => radio.OnBattleEnded();
    }

    private void StartHeckles()
    {
        Log.Information("[Dialogue] Starting random heckles");
        SceneObject.AddComponent(new NPCHeckleManager(SpeechBubbles.Enemy, StaticData.DefaultHeckleConfig, AICruiser));
    }

    /// <summary>A script that doesn't load is logged, and the battle goes on without it.</summary>
    private async Task StartScriptAsync()
    {
        if (!Setting.HasSequencer)
            return;

        string name = $"Sequencer{Setting.BattleId}";
        AssetHandle<BattleScript> load = await GameHost.Current.Assets.LoadAsync<BattleScript>(BattleScript.GetAddress(name)).End;
        string key = ApplicationModel.Mode == GameMode.SideQuest ? $"key='{load.Address}'" : $"levelNum={Setting.Num}, key='{load.Address}'";
        if (load.Result is not { } script)
        {
            Log.Error($"[Sequencer] FAILED load {ApplicationModel.Mode} sequencer. {key}, status={load.Status}, exception={load.Error}");
        }
        else if (this.Exists())
        {
            Log.Information($"[Sequencer] Loaded {ApplicationModel.Mode} sequencer OK. {key}, prefab='{name}'");
            PlayScript(script);
        }

        load.Release();
    }

    internal void PlayScript(BattleScript script)
    {
        SceneObject stage = SceneObject.AddChild("Sequencer");
        stage.AddComponent<ChainBattleController>();
        BattleSequencer sequencer = BattleSequencer = stage.AddComponent(new BattleSequencer(script)
        {
            Cruisers = [PlayerCruiser, AICruiser],
            CameraComponents = CameraComponents,
            Bubbles = SpeechBubbles,
        });

        // Nothing may arrive, nor make the winner mortal again, while the loser sinks.
        GameEndMonitor.GameEnded += (_, _) => sequencer.IsEnabled = false;
        sequencer.StartF();
    }
}
