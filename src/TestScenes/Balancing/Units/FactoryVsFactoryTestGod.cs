/*
 * Runs the plain two-factory match through the generic MatchUpTestGod.
 */
namespace Ironwake.Scenes.Test.Balancing.Units;

internal sealed class FactoryVsFactoryTestGod : MatchUpTestGod<FactoryVsFactoryTest>;
