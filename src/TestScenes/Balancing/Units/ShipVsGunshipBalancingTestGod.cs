/*
 * Runs the match of ships against gunships through the generic MatchUpTestGod.
 */
namespace Ironwake.Scenes.Test.Balancing.Units;

internal sealed class ShipVsGunshipBalancingTestGod : MatchUpTestGod<ShipVsGunshipBalancingTest>;
