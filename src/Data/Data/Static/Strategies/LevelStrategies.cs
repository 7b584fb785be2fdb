using static Ironwake.Data.Static.StaticBuildOrders;
using static Ironwake.Data.Static.Strategies.OffensiveRequests;

namespace Ironwake.Data.Static.Strategies;

/// <summary>The opponents' strategies of the campaign levels, which count from 1.</summary>
public sealed class LevelStrategies : ILevelStrategies
{
    private readonly Strategy[] _strategies =
    [
        new(Balanced, [NavalLow, BuildingsLow, AirLow, NavalHigh, BuildingsHigh, AirHigh]),
        new(Balanced, [AirLow, NavalLow, BuildingsLow, AirHigh, NavalHigh, BuildingsHigh]),
        new(Rush, [NavalLow, BuildingsLow, AirLow, UltrasLow, NavalHigh, BuildingsHigh, AirHigh, UltrasHigh]),
        new(Boom, [AirLow, BuildingsHigh, NavalLow, UltrasLow, AirHigh, BuildingsLow, NavalHigh, UltrasHigh]),
        new(Boom, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Rush, [NavalLow, AirLow, UltrasLow, BuildingsLow, NavalHigh, AirHigh, UltrasHigh, BuildingsHigh]),
        new(Balanced, [AirLow, BuildingsHigh, NavalLow, UltrasLow, AirHigh, BuildingsLow, NavalHigh, UltrasHigh]),
        new(Rush, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Boom, [UltrasLow, BuildingsHigh, NavalLow, AirLow, UltrasHigh, BuildingsLow, NavalHigh, AirHigh]),
        new(Rush, [AirLow, NavalLow, BuildingsLow, UltrasLow, AirHigh, NavalHigh, BuildingsHigh, UltrasHigh]),
        new(Rush, [AirLow, NavalLow, BuildingsLow, UltrasLow, AirHigh, NavalHigh, BuildingsHigh, UltrasHigh]),
        new(Rush, [UltrasLow, BuildingsHigh, NavalLow, AirLow, UltrasHigh, BuildingsLow, NavalHigh, AirHigh]),
        new(Balanced, [NavalLow, AirLow, UltrasLow, BuildingsLow, NavalHigh, AirHigh, UltrasHigh, BuildingsHigh]),
        new(Balanced, [NavalLow, BuildingsHigh, AirLow, UltrasLow, NavalHigh, BuildingsLow, AirHigh, UltrasHigh]),
        new(Balanced, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Rush, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Boom, [AirLow, NavalLow, UltrasHigh, BuildingsLow, AirHigh, NavalHigh, UltrasLow, BuildingsHigh]),
        new(Boom, [NavalLow, BuildingsHigh, AirLow, UltrasLow, NavalHigh, BuildingsLow, AirHigh, UltrasHigh]),
        new(Balanced, [NavalLow, AirLow, UltrasLow, BuildingsLow, NavalHigh, AirHigh, UltrasHigh, BuildingsHigh]),
        new(Rush, [NavalLow, BuildingsHigh, AirLow, UltrasLow, NavalHigh, BuildingsLow, AirHigh, UltrasHigh]),
        new(Boom, [NavalLow, BuildingsLow, AirLow, UltrasLow, NavalHigh, BuildingsHigh, AirHigh, UltrasHigh]),
        new(Balanced, [AirLow, UltrasHigh, NavalLow, BuildingsLow, AirHigh, UltrasLow, NavalHigh, BuildingsHigh]),
        new(Balanced, [BuildingsLow, UltrasLow, NavalLow, AirLow, BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [AirLow, NavalLow, BuildingsHigh, UltrasLow, AirHigh, NavalHigh, BuildingsLow, UltrasHigh]),
        new(Rush, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Boom, [BuildingsLow, AirLow, NavalLow, UltrasLow, BuildingsHigh, AirHigh, NavalHigh, UltrasHigh]),
        new(Boom, [BuildingsLow, UltrasLow, NavalLow, AirLow, BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [AirLow, NavalLow, BuildingsHigh, UltrasLow, AirHigh, NavalHigh, BuildingsLow, UltrasHigh]),
        new(Rush, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(Boom, [BuildingsLow, AirLow, NavalLow, UltrasLow, BuildingsHigh, AirHigh, NavalHigh, UltrasHigh]),
        new(Balanced, [NavalLow, AirLow, BuildingsLow, UltrasLow, NavalHigh, AirHigh, BuildingsHigh, UltrasHigh]),
        new(LV032, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [AirHigh, AirHigh, NavalLow, BuildingsLow]),
        new(LV036, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(
            LV037EvilAdmiral,
            [
                BuildingsHigh, UltrasHigh, BuildingsHigh, UltrasHigh, BuildingsHigh, UltrasHigh, BuildingsHigh,
                UltrasHigh, BuildingsHigh, UltrasHigh, BuildingsHigh, UltrasHigh, BuildingsLow, UltrasLow,
                BuildingsHigh, UltrasHigh,
            ],
            [StaticPrefabKeys.Buildings.NukeLauncher]),
        new(Boom, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(Boom, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
        new(LV040EvenNewerSouthWales, [BuildingsHigh, UltrasHigh, NavalHigh, AirHigh]),
    ];

    public Strategy GetAdaptiveStrategy(int levelNum) => new(_strategies[levelNum - 1]);
}

/// <summary>The opponents' strategies of the side quests, which count from 0.</summary>
public sealed class SideQuestStrategies : ILevelStrategies
{
    private readonly Strategy[] _strategies =
    [
        new(Balanced, [BuildingsLow, UltrasLow, NavalLow]),
        new(Boom, [AirLow, NavalLow, BuildingsHigh]),
        new(Rush, [NavalLow, AirLow, BuildingsLow, UltrasLow]),
        new(Boom, [BuildingsLow, AirLow, NavalLow, UltrasLow]),
        new(Balanced, [BuildingsLow, UltrasLow, NavalLow]),
        new(Boom, [AirLow, NavalLow, BuildingsHigh]),
        new(Boom, [NavalLow, AirLow, BuildingsLow, UltrasLow]),
        new(Rush, [BuildingsLow, AirLow, NavalLow, UltrasLow]),
        new(Balanced, [BuildingsLow, AirLow, NavalHigh, UltrasLow]),
        new(Boom, [BuildingsLow, BuildingsLow, BuildingsHigh, BuildingsHigh, UltrasLow, UltrasLow]),
        new(Boom, [BuildingsLow, BuildingsHigh, UltrasHigh, NavalLow]),
        new(Balanced, [AirHigh, BuildingsLow, UltrasLow]),
        new(Boom, [UltrasHigh, BuildingsLow, NavalLow, NavalHigh]),
        new(Balanced, [AirHigh, BuildingsLow, BuildingsLow, NavalLow, NavalHigh]),
        new(Boom, [BuildingsLow, NavalHigh, BuildingsHigh, UltrasLow]),
        new(Balanced, [BuildingsLow, BuildingsHigh, UltrasHigh, NavalLow]),
        new(Boom, [NavalLow, AirHigh, UltrasHigh, BuildingsLow]),
        new(Boom, [BuildingsLow, BuildingsHigh, BuildingsHigh, BuildingsLow, NavalLow]),
        new(Balanced, [BuildingsLow, BuildingsHigh, AirHigh, BuildingsHigh, BuildingsLow, NavalLow]),
        new(Boom, [BuildingsLow, UltrasHigh, NavalHigh, BuildingsLow]),
        new(Boom, [BuildingsLow, UltrasHigh, NavalHigh, BuildingsLow]),
        new(Balanced, [NavalHigh, UltrasLow, UltrasHigh, UltrasHigh]),
        new(Boom, [BuildingsHigh, AirLow, NavalHigh, BuildingsHigh, UltrasHigh]),
        new(
            FortressPrime,
            [
                BuildingsLow, BuildingsLow, UltrasHigh, AirLow, NavalHigh, UltrasHigh, UltrasHigh, UltrasHigh,
                UltrasHigh, NavalHigh,
            ]),
        new(Boom, [BuildingsLow, BuildingsHigh, UltrasHigh, NavalLow, UltrasLow]),
        new(Boom, [BuildingsLow, BuildingsHigh, UltrasHigh, BuildingsLow, UltrasLow]),
        new(Balanced, [BuildingsLow, BuildingsHigh, BuildingsLow, UltrasHigh]),
        new(Boom, [UltrasHigh, BuildingsLow, BuildingsHigh, NavalLow, NavalHigh]),
        new(Balanced, [AirHigh, BuildingsLow, BuildingsLow, NavalLow, NavalHigh]),
        new(Boom, [BuildingsLow, NavalHigh, BuildingsHigh, UltrasLow, UltrasHigh]),
        new(Boom, [BuildingsHigh, UltrasHigh, NavalLow]),
        new(RocketHeresy, [BuildingsHigh, NavalLow]),
        new(CourtesyBarrage, [BuildingsHigh, AirHigh]),
        new(PracticeMakesPermanent, [BuildingsHigh, AirHigh]),
    ];

    public Strategy GetAdaptiveStrategy(int levelNum) => new(_strategies[levelNum]);
}

public interface ILevelStrategies
{
    /// <summary>A strategy that the caller may change.</summary>
    Strategy GetAdaptiveStrategy(int levelNum);
}
