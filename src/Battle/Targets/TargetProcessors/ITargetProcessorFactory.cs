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
