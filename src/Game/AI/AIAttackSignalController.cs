using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.AI;

/// <summary>Now and then points all the opponent's weapons at the player's rearmost building that can be hurt.</summary>
public sealed class AIAttackSignalController : SceneComponent
{
    public const float DEFAULT_ATTACK_SIGNAL_INTERVAL_S = 30;

    private const float LeastIntervalInS = 1;
    private const float FirstSignalInS = 1;

    private IUserChosenTargetManager? _aiUserChosenTargetManager;
    private ICruiser? _playerCruiser;
    private float _intervalS;
    private Routine? _routine;

    public static ITarget? FindRearmostAliveBuildingTarget(ICruiser? cruiser)
    {
        if (cruiser?.BuildingMonitor?.AliveBuildings.Where(building => !building.IsBuildingImmune) is not { } buildings)
            return null;

        return cruiser.Direction == Direction.Right
            ? buildings.MinBy(building => building.Position.X)
            : buildings.MaxBy(building => building.Position.X);
    }

    public void Initialise(
        IUserChosenTargetManager aiUserChosenTargetManager, ICruiser playerCruiser, float intervalS = DEFAULT_ATTACK_SIGNAL_INTERVAL_S)
    {
        _aiUserChosenTargetManager = aiUserChosenTargetManager;
        _playerCruiser = playerCruiser;
        _intervalS = Math.Max(LeastIntervalInS, intervalS);
        _routine?.Stop();
        _routine = StartRoutine(SendSignals());
    }

    public void TrySendAttackSignal()
    {
        if (_aiUserChosenTargetManager is not null && FindRearmostAliveBuildingTarget(_playerCruiser) is { } target)
            _aiUserChosenTargetManager.Target = target;
    }

    private IEnumerator<Wait> SendSignals()
    {
        yield return Wait.Seconds(FirstSignalInS);

        while (_playerCruiser.Exists() && _playerCruiser.IsAlive)
        {
            TrySendAttackSignal();
            yield return Wait.Seconds(_intervalS);
        }
    }
}
