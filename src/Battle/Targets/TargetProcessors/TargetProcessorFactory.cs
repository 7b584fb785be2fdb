using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>The processors that all weapons of a cruiser share.</summary>
public interface ITargetProcessorFactory
{
    /// <summary>For bombers.</summary>
    ITargetProcessor BomberTargetProcessor { get; }

    /// <summary>For weapons that reach across the whole battle.</summary>
    ITargetProcessor OffensiveBuildableTargetProcessor { get; }

    /// <summary>For weapons that only attack the enemy cruiser.</summary>
    ITargetProcessor StaticTargetProcessor { get; }

    /// <summary>Lets the weapons attack the boss of a Gauntlet battle, who has hidden until now.</summary>
    void NotifyGauntletBossRevealed();
}

/// <summary>
/// Makes a cruiser's shared processors. They attack the chosen target, else the enemy's buildings and cruiser. In the
/// player's Gauntlet battles the enemy cruiser hides at first, and the enemy's ships are targets wherever they are.
/// </summary>
public sealed class TargetProcessorFactory : ITargetProcessorFactory
{
    private readonly GlobalTargetFinder _globalTargetFinder;
    private bool _isEnemyCruiserHidden;

    public TargetProcessorFactory(ICruiser enemyCruiser, IRankedTargetTracker userChosenTargetTracker)
    {
        _globalTargetFinder = new GlobalTargetFinder(enemyCruiser);
        RankedTargetTracker bomberTracker = new(_globalTargetFinder, new BomberTargetRanker());
        RankedTargetTracker offensiveTracker = new(_globalTargetFinder, new OffensiveBuildableTargetRanker());
        BomberTargetProcessor = new TargetProcessor(new CompositeTracker(userChosenTargetTracker, bomberTracker));
        StaticTargetProcessor = new StaticTargetProcessor(enemyCruiser);

        _isEnemyCruiserHidden = ApplicationModel.Mode == GameMode.Gauntlet && !enemyCruiser.IsPlayerCruiser;
        if (_isEnemyCruiserHidden)
        {
            GauntletEnemyShipTargetFinder shipFinder = new(enemyCruiser);
            RankedTargetTracker shipTracker = new(shipFinder, new OffensiveBuildableTargetRanker());
            OffensiveBuildableTargetProcessor =
                new TargetProcessor(new CompositeTracker(userChosenTargetTracker, shipTracker, offensiveTracker));
            shipFinder.EmitAliveShips();
            return;
        }

        OffensiveBuildableTargetProcessor = new TargetProcessor(new CompositeTracker(userChosenTargetTracker, offensiveTracker));
        _globalTargetFinder.EmitCruiserAsGlobalTarget();
    }

    public ITargetProcessor BomberTargetProcessor { get; }

    public ITargetProcessor OffensiveBuildableTargetProcessor { get; }

    public ITargetProcessor StaticTargetProcessor { get; }

    public void NotifyGauntletBossRevealed()
    {
        if (!_isEnemyCruiserHidden)
            return;

        _isEnemyCruiserHidden = false;
        _globalTargetFinder.EmitCruiserAsGlobalTarget();
    }
}
