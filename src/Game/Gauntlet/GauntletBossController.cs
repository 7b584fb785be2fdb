using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>Keeps the state of a round's boss.</summary>
public sealed class GauntletBossController(GauntletRunModel run)
{
    public GauntletBossState State { get; private set; } =
        GauntletBossRegistry.ShouldUnfurlFromStart(run.Round) ? GauntletBossState.UnfurlingFromStart : GauntletBossState.WaitingForWaves;

    public HullKey BossHull => GauntletBossRegistry.GetBossHullKey(run);

    public bool IsDerivozaBoss => GauntletBossRegistry.IsDerivozaRound(run.Round);

    public void OnFinalWaveComplete()
    {
        if (State == GauntletBossState.WaitingForWaves)
            State = GauntletBossState.AnimatingIn;
    }

    public void OnBossInPosition() => State = GauntletBossState.Stationary;

    public void OnBossActivated() => State = GauntletBossState.Active;

    public void OnBossDestroyed() => State = GauntletBossState.Destroyed;

    public int GetBossCreditPayout() => GauntletBossRegistry.GetBossCreditPayout(run.Round);
}
