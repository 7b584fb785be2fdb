using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;
using static Ironwake.Achievements.AchievementId;

namespace Ironwake.Achievements;

/// <summary>Counts what the player does in one battle, and at the victory unlocks what that has earned.</summary>
public sealed class BattleAchievementTracker : IDisposable
{
    private const float EscalationWindowSeconds = 20;
    private const float CloseHpFraction = 0.05f;
    private const float LongBattleSeconds = 1800;
    private const int BroadsidesForRainOfFire = 3;
    private const int UltrasForUltramaniac = 8;
    private const int KindsForUltraphile = 5;
    private const int BombersForBlitzkrieg = 15;
    private const int ShipsForNavalDominance = 5;
    private const int ShieldsForLockdown = 4;

    private readonly ICruiser _playerCruiser;
    private readonly ICruiser _enemyCruiser;
    private readonly HashSet<string?> _distinctUltraNames = new(StringComparer.OrdinalIgnoreCase);
    private int _completedUltras;
    private int _completedBroadsides;
    private int _peakBombersInAir;
    private bool _startedShieldBuilding;
    private bool _startedDroneStation;
    private bool _startedNavalUnit;
    private bool _startedAircraftUnit;
    private bool _playerCruiserDamaged;
    private bool _playerBuiltAntiStealth;
    private float? _enemyLeftFullHealthAt;

    public BattleAchievementTracker(ICruiser playerCruiser, ICruiser enemyCruiser)
    {
        _playerCruiser = playerCruiser;
        _enemyCruiser = enemyCruiser;
        _playerBuiltAntiStealth = playerCruiser.BuildingMonitor.AliveBuildings.Any(AchievementSubjects.IsAntiStealth)
            || playerCruiser.UnitMonitor.AliveUnits.Any(AchievementSubjects.IsAntiStealth);

        playerCruiser.BuildingMonitor.BuildingStarted += OnBuildingStarted;
        playerCruiser.BuildingMonitor.BuildingCompleted += OnBuildingCompleted;
        playerCruiser.UnitMonitor.UnitStarted += OnUnitStarted;
        playerCruiser.Damaged += OnPlayerDamaged;
        enemyCruiser.HealthChanged += OnEnemyHealthChanged;
    }

    private static float Now => TimeIW.Instance.TimeSinceGameStartInS;

    /// <summary>At the moment the enemy's cruiser is destroyed, before anything is cleared away.</summary>
    public void EvaluateAndUnlock()
    {
        ITarget? killer = _enemyCruiser.LastDamagedSource;
        bool wasNuked = killer is NukeLauncherController;
        (AchievementId Id, bool IsEarned)[] verdicts =
        [
            (FThePlanet, wasNuked),
            (Bombardment, killer.MatchesName("Artillery")),
            (MeltingSteel, killer.MatchesName("LasCannon")),
            (RedGlare, killer.MatchesName("RocketLauncher")),
            (AreWeThereYet, BattleSceneGod.DeadBuildables[TargetType.PlayedTime].GetPlayedTime() >= LongBattleSeconds),
            (CloseButNoCigar, _playerCruiser.Health > 0 && _playerCruiser.Health / _playerCruiser.MaxHealth <= CloseHpFraction),
            (RainOfFire, _completedBroadsides >= BroadsidesForRainOfFire),
            (Ultramaniac, _completedUltras >= UltrasForUltramaniac),
            (Ultraphile, _distinctUltraNames.Count >= KindsForUltraphile),
            (Blitzkrieg, _peakBombersInAir >= BombersForBlitzkrieg),
            (NavalDominance, CountUnits(unit => unit.Category == UnitCategory.Naval) >= ShipsForNavalDominance),
            (DoorsOpen, !_startedShieldBuilding),
            (BuildersOnStrike, !_startedDroneStation),
            (CantTouchThis, !_playerCruiserDamaged),
            (Lockdown, FindCompletedBuildings(_playerCruiser).Count(HasShieldUp) >= ShieldsForLockdown),
            (TopGun, !_startedNavalUnit),
            (Greyhound, !_startedAircraftUnit),
            (FightingInTheDark, !_playerBuiltAntiStealth && IsEnemyHidden()),
            (EscalatedQuickly, !wasNuked && Now - _enemyLeftFullHealthAt <= EscalationWindowSeconds),
            (SkinOfTeeth, IsEnemyNukeInFlight()),
        ];

        foreach ((AchievementId id, _) in verdicts.Where(verdict => verdict.IsEarned))
            AchievementService.Instance.Unlock(id);
        if (ApplicationModel.Mode == GameMode.Campaign)
            AchievementService.Instance.EvaluateCampaignVictory(ApplicationModel.SelectedLevel);
    }

    public void Dispose()
    {
        _playerCruiser.BuildingMonitor.BuildingStarted -= OnBuildingStarted;
        _playerCruiser.BuildingMonitor.BuildingCompleted -= OnBuildingCompleted;
        _playerCruiser.UnitMonitor.UnitStarted -= OnUnitStarted;
        _playerCruiser.Damaged -= OnPlayerDamaged;
        _enemyCruiser.HealthChanged -= OnEnemyHealthChanged;
    }

    private static IEnumerable<IBuilding> FindCompletedBuildings(ICruiser cruiser) =>
        cruiser.BuildingMonitor.AliveBuildings.Where(building => building is { IsDestroyed: false, BuildableState: BuildableState.Completed });

    private static bool HasShieldUp(IBuilding building) =>
        building.IsShieldBuilding() && building.StageObject.GetComponentInChildren<Shield>() is { Health: > 0 };

    private int CountUnits(Func<IUnit, bool> counts) => _playerCruiser.UnitMonitor.AliveUnits.Count(unit => !unit.IsDestroyed && counts(unit));

    private bool IsEnemyHidden() => _enemyCruiser.Fog.IsVisible && FindCompletedBuildings(_enemyCruiser).OfType<StealthGenerator>().Any();

    private bool IsEnemyNukeInFlight() => GameHost.Current.Scenes.FindAll<NukeController>()
        .Any(nuke => nuke.IsActiveAndAlive && nuke.Target?.Faction == _playerCruiser.Faction);

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        _startedShieldBuilding |= e.StartedBuilding.IsShieldBuilding();
        _startedDroneStation |= e.StartedBuilding.IsDroneStation();
        _playerBuiltAntiStealth |= e.StartedBuilding.IsAntiStealth();
    }

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding.Category == BuildingCategory.Ultra)
        {
            _completedUltras++;
            _distinctUltraNames.Add(AchievementSubjects.ResolveBuildableName(e.CompletedBuilding));
        }

        if (e.CompletedBuilding.IsBroadsides())
            _completedBroadsides++;
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        _startedNavalUnit |= e.StartedUnit.Category == UnitCategory.Naval;
        _startedAircraftUnit |= e.StartedUnit.Category == UnitCategory.Aircraft;
        _playerBuiltAntiStealth |= e.StartedUnit.IsAntiStealth();
        if (e.StartedUnit.IsBomber())
            _peakBombersInAir = Math.Max(_peakBombersInAir, CountUnits(AchievementSubjects.IsBomber));
    }

    private void OnPlayerDamaged(object? sender, DamagedEventArgs e) => _playerCruiserDamaged = true;

    private void OnEnemyHealthChanged(object? sender, EventArgs e)
    {
        if (_enemyCruiser.Health < _enemyCruiser.MaxHealth)
            _enemyLeftFullHealthAt ??= Now;
    }
}
