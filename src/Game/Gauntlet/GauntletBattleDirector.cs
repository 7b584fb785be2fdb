using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>
/// Runs the enemy's side of a round. While the boss waits out of sight and can't be harmed, it sends the waves unit by
/// unit; then it offers three crates, and once one is chosen it reveals the boss.
/// </summary>
public sealed class GauntletBattleDirector
{
    private static readonly Vector2 ParkingOffset = new(80, 0);

    private readonly GauntletRunModel _run;
    private readonly Cruiser _bossCruiser;
    private readonly Cruiser _playerCruiser;
    private readonly GauntletBattleRewards _rewards;
    private readonly Action _startBossAi;
    private readonly GauntletEnemyWaveSpawner _waveSpawner;
    private readonly SeededRandom _spawnRandom;
    private readonly Vector2 _bossHomePosition;

    private IReadOnlyList<GauntletLootBoxOffer>? _lootOffers;
    private int _unitsSpawnedInWave;
    private int _unitsThisWave;
    private float _timeToNextSpawnS;
    private float _currentCountdownDurationS;

    public GauntletBattleDirector(GauntletRunModel run, Cruiser bossCruiser, Cruiser playerCruiser, GauntletBattleRewards rewards, Action startBossAi)
    {
        _run = run;
        _bossCruiser = bossCruiser;
        _playerCruiser = playerCruiser;
        _rewards = rewards;
        _startBossAi = startBossAi;
        WaveDirector = new GauntletWaveDirector(run);
        _waveSpawner = new GauntletEnemyWaveSpawner(bossCruiser, GauntletSeeds.SpawnPlaces(run), WaveDirector);
        _spawnRandom = GauntletSeeds.SpawnChoices(run);
        BossController = new GauntletBossController(run);
        AwaitWave(GauntletWaveComposition.InitialDelayS);

        _bossHomePosition = bossCruiser.Position;
        bossCruiser.MakeInvincible();
        if (IsBossParked)
            MoveBoss(ParkingOffset);
    }

    public event EventHandler? BossRevealed;

    /// <summary>Whoever hears it owes <see cref="ResolveLootBox"/>. Without anybody, the first crate is taken.</summary>
    public event EventHandler<IReadOnlyList<GauntletLootBoxOffer>>? LootBoxOffered;

    public GauntletWaveDirector WaveDirector { get; }

    public GauntletBossController BossController { get; }

    public bool BossVisible => WaveDirector.BossTriggered;

    public bool TimelineVisible => !BossVisible;

    public bool LootPending => _lootOffers is not null;

    /// <summary>How near the boss is, from 0 to 1.</summary>
    public float Progress01 => IsBossParked ? WaveDirector.Progress01 : 1;

    private bool IsBossParked => BossController.State == GauntletBossState.WaitingForWaves;

    /// <summary>Sends one unit at most, however much time has passed.</summary>
    public void Tick(float deltaTimeS)
    {
        TrySpawnTreasureTestCarriers();
        if (LootPending || BossVisible)
            return;

        if (IsBossParked)
            CountDown(deltaTimeS);
        if (!IsBossParked || WaveDirector.ShouldSpawnBossNow)
            OfferPreBossLoot();
    }

    public void ResolveLootBox(int crateIndex)
    {
        if (_lootOffers?.ElementAtOrDefault(crateIndex) is not { } chosen)
            return;

        _lootOffers = null;
        GauntletLootBoxSystem.ApplyChoice(_run, chosen, _playerCruiser);
        RevealBoss();
    }

    /// <summary>For whatever measures the battle by its two cruisers, which must not reach out to where the boss waits.</summary>
    public void WithBossAtHome(Action measure)
    {
        Vector2 position = _bossCruiser.Position;
        if (IsBossParked)
            _bossCruiser.Position = _bossHomePosition;
        measure();
        if (IsBossParked)
            _bossCruiser.Position = position;
    }

    private void AwaitWave(float delayInS)
    {
        _unitsSpawnedInWave = 0;
        _unitsThisWave = GauntletWaveComposition.GetUnitsInWave(_run.Round, WaveDirector.WavesCompleted);
        _timeToNextSpawnS = _currentCountdownDurationS = delayInS;
    }

    private void CountDown(float deltaTimeS)
    {
        _timeToNextSpawnS -= deltaTimeS;
        if (_timeToNextSpawnS <= 0)
            SpawnNextUnitInWave();
        else
            WaveDirector.SetIntraWaveProgress((_unitsSpawnedInWave + 1 - _timeToNextSpawnS / _currentCountdownDurationS) / _unitsThisWave);
    }

    private void SpawnNextUnitInWave()
    {
        _waveSpawner.Spawn(
            GauntletWaveComposition.GetUnitKeyForSpawn(_run.Round, WaveDirector.WavesCompleted, _unitsSpawnedInWave, _unitsThisWave, _spawnRandom));
        bool isLast = ++_unitsSpawnedInWave >= _unitsThisWave;
        WaveDirector.OnWaveUnitSpawned(isLast);
        if (isLast)
            AwaitWave(GauntletWaveComposition.BetweenWaveDelayS);
        else
            _timeToNextSpawnS = _currentCountdownDurationS = GauntletWaveComposition.SpawnIntervalS;
    }

    private void OfferPreBossLoot()
    {
        _lootOffers = GauntletLootBoxSystem.RollPreBossOffers(_run, GauntletSeeds.PreBossLoot(_run));
        if (LootBoxOffered is null)
            ResolveLootBox(0);
        else
            LootBoxOffered(this, _lootOffers);
    }

    private void RevealBoss()
    {
        WaveDirector.TriggerBoss();
        if (IsBossParked)
            MoveBoss(-ParkingOffset);
        _bossCruiser.MakeDamagable();
        BossController.OnFinalWaveComplete();
        BossController.OnBossActivated();

        _rewards.GrantPreBossPackage();
        _startBossAi();
        _playerCruiser.CruiserSpecificFactories.Targets.ProcessorFactory.NotifyGauntletBossRevealed();
        BossRevealed?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>What stops ships at its bow stays: the player's would sail out of sight and past the boss, and could never turn.</summary>
    private void MoveBoss(Vector2 way)
    {
        _bossCruiser.Position += way;
        _bossCruiser.SceneObject.GetRequiredComponentInChildren<EnemyShipBlockerInitialiser>().Transform.Position2D -= way;
    }

    private void TrySpawnTreasureTestCarriers()
    {
        if (!GauntletTreasureTestMode.SpawnCarriersAtRoundStart)
            return;

        GauntletTreasureTestMode.SpawnCarriersAtRoundStart = false;
        foreach (UnitKey carrier in GauntletWaveComposition.LootAircraft.Prepend(Units.TreasureShip))
            _waveSpawner.Spawn(carrier);
    }
}

/// <summary>Pays a battle's credits into the run: for each enemy unit that is destroyed, and once before the boss.</summary>
public sealed class GauntletBattleRewards : IManagedDisposable
{
    private readonly GauntletRunModel _run;
    private readonly ICruiser _aiCruiser;
    private bool _preBossGranted;

    public GauntletBattleRewards(GauntletRunModel run, ICruiser aiCruiser)
    {
        _run = run;
        _aiCruiser = aiCruiser;
        _aiCruiser.UnitMonitor.UnitDestroyed += OnAiUnitDestroyed;
    }

    public void GrantPreBossPackage()
    {
        if (_preBossGranted)
            return;

        _preBossGranted = true;
        GauntletEconomy.GrantCredits(_run, GauntletEconomy.GetPreBossCreditGrant(_run.Round));
    }

    public void DisposeManagedState() => _aiCruiser.UnitMonitor.UnitDestroyed -= OnAiUnitDestroyed;

    private void OnAiUnitDestroyed(object? sender, UnitDestroyedEventArgs e)
    {
        // A unit that only leaves the field is reported too.
        if (e.DestroyedUnit.IsDestroyed)
            GauntletEconomy.GrantCredits(_run, GauntletEconomy.GetKillCredits(e.DestroyedUnit.PrefabName));
    }
}

/// <summary>A designer's switch.</summary>
public static class GauntletTreasureTestMode
{
    /// <summary>Has the next battle send every kind of treasure carrier at once. The battle clears it.</summary>
    public static bool SpawnCarriersAtRoundStart { get; set; }
}
