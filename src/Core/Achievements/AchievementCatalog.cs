using System.Text.RegularExpressions;
using static Ironwake.Achievements.AchievementId;

namespace Ironwake.Achievements;

/// <summary>Every achievement, and what the stores call it. The game itself shows none of them.</summary>
public static partial class AchievementCatalog
{
    public static IReadOnlyDictionary<AchievementId, PlatformIds> Entries { get; } = new (AchievementId Id, string Name)[]
    {
        (Vandal, "Vandal"),
        (Saboteur, "Saboteur"),
        (Pirate, "Pirate"),
        (Terrorist, "Terrorist"),
        (Lobbyist, "Lobbyist"),
        (Senator, "Senator"),
        (FirstColossus, "The first colossus"),
        (MailInBallots, "Mail-in ballots"),
        (BigFlySwatted, "Big fly swatted"),
        (FThePlanet, "F the planet"),
        (Bombardment, "Bombardment is fun, and educational."),
        (MeltingSteel, "Melting steel"),
        (RedGlare, "The red glare"),
        (AreWeThereYet, "Are we there yet?"),
        (CloseButNoCigar, "Close but no cigar"),
        (RainOfFire, "Rain of Fire"),
        (Ultramaniac, "Ultramaniac"),
        (Ultraphile, "Ultraphile"),
        (Blitzkrieg, "Blitzkrieg"),
        (NavalDominance, "Naval dominance"),
        (DoorsOpen, "The door's open"),
        (BuildersOnStrike, "Builders on strike"),
        (CantTouchThis, "Can't touch this"),
        (Lockdown, "Lockdown"),
        (TopGun, "Top Gun"),
        (Greyhound, "Greyhound"),
        (FightingInTheDark, "Fighting in the dark"),
        (EscalatedQuickly, "Well, that escalated quickly"),
        (SkinOfTeeth, "Better late than never"),
    }.ToDictionary(entry => entry.Id, entry => CreateIds(entry.Id, entry.Name));

    public static IReadOnlyList<(AchievementId Id, long Threshold)> LifetimeDestructionThresholds { get; } =
    [
        (Vandal, 10_000_000),
        (Saboteur, 100_000_000),
        (Pirate, 1_000_000_000),
        (Terrorist, 10_000_000_000),
        (Lobbyist, 100_000_000_000),
        (Senator, 1_000_000_000_000),
    ];

    /// <summary>The campaign's levels whose boss has an achievement.</summary>
    public static IReadOnlyList<(AchievementId Id, int LevelNum)> Bosses { get; } =
        [(FirstColossus, 31), (MailInBallots, 39), (BigFlySwatted, 15)];

    public static bool TryGet(AchievementId id, out PlatformIds ids) => Entries.TryGetValue(id, out ids);

    public static string DisplayName(AchievementId id) => TryGet(id, out PlatformIds ids) ? ids.DisplayName : id.ToString();

    // Google Play issues its own identifiers when a game is registered there; until then the others' stand in.
    private static PlatformIds CreateIds(AchievementId id, string displayName)
    {
        string steamApiName = "ACH" + Capital().Replace(id.ToString(), "_$0").ToUpperInvariant();
        string lowerCase = steamApiName.ToLowerInvariant();
        return new PlatformIds(displayName, steamApiName, GooglePlayId: lowerCase, GameCenterId: lowerCase);
    }

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();

    /// <summary>An empty identifier means that the store doesn't have the achievement.</summary>
    public readonly record struct PlatformIds(string DisplayName, string SteamApiName, string GooglePlayId, string GameCenterId);
}

/// <summary>Saved games hold these numbers, so they stay as they are, gaps included.</summary>
public enum AchievementId
{
    Vandal = 1,
    Saboteur = 2,
    Pirate = 3,
    Terrorist = 4,
    Lobbyist = 5,
    Senator = 6,
    FirstColossus = 10,
    MailInBallots = 11,
    BigFlySwatted = 12,
    FThePlanet = 20,
    Bombardment = 21,
    MeltingSteel = 22,
    RedGlare = 23,
    AreWeThereYet = 24,
    CloseButNoCigar = 25,
    RainOfFire = 26,
    Ultramaniac = 30,
    Ultraphile = 31,
    Blitzkrieg = 32,
    NavalDominance = 33,
    DoorsOpen = 34,
    BuildersOnStrike = 35,
    CantTouchThis = 36,
    Lockdown = 37,
    TopGun = 38,
    Greyhound = 39,
    FightingInTheDark = 40,
    EscalatedQuickly = 41,
    SkinOfTeeth = 42,
}
