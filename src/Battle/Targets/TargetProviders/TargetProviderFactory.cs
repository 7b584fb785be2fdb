/*
 * Builds the providers of fixed targets and of blocking ships, passing on the battle's factories
 * where ranking is needed.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.Factories;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Targets.TargetProviders;

/// <summary>Makes what moving things steer by.</summary>
public class TargetProviderFactory(TargetFactoriesProvider targetFactoriesProvider)
{
    public ITargetProvider CreateStaticTargetProvider(ITarget target) => new StaticTargetProvider(target);

    /// <summary>
    /// Each call makes a provider with its own finder, which stays subscribed to its events until
    /// DisposeManagedState is called.
    /// </summary>
    public BroadcastingTargetProvider CreateShipBlockingEnemyProvider(ITargetDetector enemyDetector, IUnit parentUnit) =>
        new ShipBlockingEnemyProvider(targetFactoriesProvider, enemyDetector, parentUnit);

    public BroadcastingTargetProvider CreateShipBlockingFriendlyProvider(ITargetDetector friendlyDetector, IUnit parentUnit) =>
        new ShipBlockingFriendlyProvider(friendlyDetector, parentUnit);
}
