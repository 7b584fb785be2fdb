/*
 * Keeps the opponent's strategy for each side quest in an array and serves it by quest number.
 * Each entry joins a build order with a list of offensive requests, both taken from the statically
 * imported classes. GetAdaptiveStrategy builds a new Strategy from the chosen entry on each call,
 * and DefaultStrategyFactory reaches it through ILevelStrategies when its battle is a side quest.
 */
using static Ironwake.Data.Static.StaticBuildOrders;
using static Ironwake.Data.Static.Strategies.Requests.OffensiveRequests;

namespace Ironwake.Data.Static.Strategies.Helper;

/// <summary>The opponents' strategies of the side quests, which count from 0.</summary>
public sealed class SideQuestStrategies : ILevelStrategies
{
    /// <summary>
    /// The position is the quest number: the first entry is quest 0, and the 34 entries cover
    /// quests 0 to 33. Inserting or removing one in the middle gives all later quests another
    /// strategy, so new quests go at the end. Equal entries, such as 19 and 20, must both stay for
    /// the same reason.
    /// </summary>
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

    /// <summary>
    /// Wraps the entry in a new Strategy, since the caller may change what it gets and the array's
    /// own object serves later battles too. For example, 23 gives the entry with the FortressPrime
    /// build order. A negative number, or one of 34 and above, throws IndexOutOfRangeException;
    /// there is no fallback strategy.
    /// </summary>
    public Strategy GetAdaptiveStrategy(int levelNum) => new(_strategies[levelNum]);
}
