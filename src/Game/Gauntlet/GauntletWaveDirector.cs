using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>Counts the waves of one battle.</summary>
public sealed class GauntletWaveDirector(GauntletRunModel run)
{
    private float _intraWaveProgress;

    public int TotalWaves { get; } = GauntletWaveComposition.GetWaveCountForRound(run.Round);

    public int WavesCompleted { get; private set; }

    public int WavesRemaining => TotalWaves - WavesCompleted;

    public bool FinalWaveSpawned => WavesRemaining <= 0;

    public bool BossTriggered { get; private set; }

    public bool ShouldSpawnBossNow => FinalWaveSpawned && !BossTriggered;

    public float Progress01 => Math.Min(1, (WavesCompleted + _intraWaveProgress) / TotalWaves);

    public void SetIntraWaveProgress(float progress01) => _intraWaveProgress = Math.Clamp(progress01, 0, 1);

    public void OnWaveUnitSpawned(bool isLastUnitInWave)
    {
        if (!isLastUnitInWave)
            return;

        _intraWaveProgress = 0;
        WavesCompleted++;
    }

    public void TriggerBoss() => BossTriggered = true;

    public float GetScaledUnitHp(float baseHp) => GauntletEnemyScale.ScaleStat(baseHp, run.Round);

    public float GetScaledUnitDamage(float baseDamage) => GauntletEnemyScale.ScaleStat(baseDamage, run.Round);
}
