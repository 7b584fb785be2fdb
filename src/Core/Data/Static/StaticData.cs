using System.Runtime.CompilerServices;

namespace Ironwake.Data.Static;

/// <summary>
/// The catalogue of the game's fixed content: levels, side quests, unlocks, what the shop sells, arenas and default
/// settings. The program fills it once from its files with <see cref="Initialise"/>, before anything else of the game
/// starts.
/// </summary>
public static partial class StaticData
{
    public const int NUM_OF_LEVELS = 40;
    public const int NUM_OF_SIDEQUESTS = 34;
    public const int NUM_OF_PvPLEVELS = 9;
    public const int NUM_OF_HECKLES = 280;

    /// <summary>The last level whose completion grants something new.</summary>
    public const int LastLevelWithLoot = NUM_OF_LEVELS;

    /// <summary>A saved game with more completed levels and side quests together is damaged.</summary>
    public const int MaxTotalCompletedLevelsAndSideQuests = 200;

    /// <summary>The folder of the catalogue's rows.</summary>
    internal const string Catalogue = "Catalogue";

    private static bool _isInitialised;

    /// <summary>Builds the whole catalogue. Further calls do nothing.</summary>
    public static void Initialise()
    {
        if (!_isInitialised)
            Reset();
    }

    /// <summary>Builds the catalogue anew and so forgets what remote configuration replaced.</summary>
    public static void Reset()
    {
        // A table may read only those built above it.
        BuildItems();
        BuildShop();
        BuildVariants();
        StaticBuildOrders.Load();
        BuildLevels();
        BuildSideQuests();
        BuildOnlinePlay();
        BuildConfiguration();
        _isInitialised = true;
    }

    private static T Built<T>(T? table, [CallerMemberName] string name = "") where T : class =>
        table ?? throw new InvalidOperationException(
            $"StaticData.{name} is read before it is built. Call StaticData.Initialise first.");
}
