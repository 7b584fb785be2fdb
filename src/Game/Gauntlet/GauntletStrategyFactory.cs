using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>What a boss builds: the balanced order with guns, and in the early rounds no fog.</summary>
public sealed class GauntletStrategyFactory(int round) : IStrategyFactory
{
    private const int StealthFromRound = 11;

    public static IEnumerable<BuildingKey?> BuildBaseOrder(bool allowStealth) =>
        StaticBuildOrders.Balanced.Select(key => !allowStealth && Buildings.StealthGenerator.Equals(key) ? Buildings.ShieldGenerator : key);

    public Strategy GetAdaptiveStrategy() => new(
        BuildBaseOrder(allowStealth: round >= StealthFromRound),
        [new OffensiveRequest(OffensiveType.Buildings, OffensiveFocus.Low), new OffensiveRequest(OffensiveType.Buildings, OffensiveFocus.High)]);
}
