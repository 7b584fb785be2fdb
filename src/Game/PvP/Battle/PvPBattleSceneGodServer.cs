using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.PvP.Battle;

/// <summary>What only the host keeps of an online battle: the guest's chosen target, and what each side has destroyed.</summary>
public sealed class PvPBattleSceneGodServer : SceneComponent, ITargetConsumer
{
    private const float DIFFICULTY_DESTRUCTION_SCORE_MULTIPLIER = 2;

    /// <summary>On the host, while its battle's scene stands.</summary>
    public static PvPBattleSceneGodServer? Instance { get => field.Exists() ? field : null; private set; }

    public UserChosenTargetManager PlayerBCruiserUserChosenTargetManager { get; } = new();

    /// <summary>What the left player has destroyed.</summary>
    public IReadOnlyDictionary<TargetType, DeadBuildableCounter> DeadBuildablesLeft { get; } = DeadBuildableCounter.CreateTable();

    /// <summary>What the right player has destroyed.</summary>
    public IReadOnlyDictionary<TargetType, DeadBuildableCounter> DeadBuildablesRight { get; } = DeadBuildableCounter.CreateTable();

    /// <summary>True once a cruiser has been counted, which happens before others hear of its loss. Nothing counts after it.</summary>
    public bool GameOver { get; private set; }

    /// <summary>The guest may only choose what still stands on the host's side.</summary>
    ITarget? ITargetConsumer.Target
    {
        set
        {
            if (value is null or { Faction: Faction.Blues, IsDestroyed: false })
                PlayerBCruiserUserChosenTargetManager.Target = value;
        }
    }

    /// <summary>Credits the other side.</summary>
    /// <param name="loser">The cruiser that is lost, or that has built what is.</param>
    /// <param name="value">What it was worth: drone-seconds of work, or a cruiser's health.</param>
    public static void AddLoss(ICruiser loser, TargetType type, int value) => Instance?.AddDeadBuildable(loser.Faction == Faction.Reds, type, value);

    protected override void OnCreated()
    {
        Instance = this;
        SynchedServerData.Instance?.ChosenTargetManagerOf = _ => this;
    }

    protected override void OnStep()
    {
        if (GameOver)
            return;

        DeadBuildablesLeft[TargetType.PlayedTime].AddPlayedTime(GameHost.Current.Clock.DeltaTime);
        DeadBuildablesRight[TargetType.PlayedTime].AddPlayedTime(GameHost.Current.Clock.DeltaTime);
    }

    private void AddDeadBuildable(bool isForLeft, TargetType type, int value)
    {
        if (GameOver || !(isForLeft ? DeadBuildablesLeft : DeadBuildablesRight).TryGetValue(type, out DeadBuildableCounter? counter))
            return;

        GameOver = type == TargetType.Cruiser;
        if (GameOver)
            Log.Information(isForLeft ? "CRUISER DESTROYED LEFT" : "CRUISER DESTROYED RIGHT");

        counter.AddDeadBuildable((int)(value * DIFFICULTY_DESTRUCTION_SCORE_MULTIPLIER));
        if (isForLeft)
            SynchedServerData.Instance?.CalculateScoresOfLeftPlayer(DeadBuildablesLeft);
        else
            SynchedServerData.Instance?.CalculateScoresOfRightPlayer(DeadBuildablesRight);
    }
}
