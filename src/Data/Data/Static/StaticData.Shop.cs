/*
 * Builds the lists of captains, taunts and hull skins that can be bought, and turns captain
 * numbers into picture files and prefab keys into captain numbers. An item's number is nothing but
 * its position in its table, so inserting, removing or moving a row renumbers the ones after it;
 * new rows belong at the end. CaptainRows is a plain static array that exists before BuildShop
 * runs, so both captain lookups work without the build, while the three public lists are filled by
 * it.
 */
using System.Globalization;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>
    /// Matched without regard to case, and its length marks where the number in a key begins.
    /// </summary>
    private const string CaptainKeyPrefix = "CaptainExo";
    private const int HeckleCost = 15;

    /// <summary>The names in the captains' picture files, with their prices in coins.</summary>
    private static readonly (string SpriteName, int Cost)[] CaptainRows =
    [
        ("Charlie", 0),
        ("Fei", 50),
        ("Jimmo", 40),
        ("Hexapod", 60),
        ("Destruktor", 120),
        ("Derivoza", 340),
        ("Craner", 60),
        ("Bort", 80),
        ("DogSquared", 750),
        ("Clived", 200),
        ("Artnuncle", 100),
        ("Androwett", 80),
        ("DerivozaV2", 320),
        ("Li", 900),
        ("Spider", 220),
        ("AngrySpider", 420),
        ("Yark", 90),
        ("Karen", 120),
        ("Thundermonium", 100),
        ("Angel", 140),
        ("Murdrid", 80),
        ("DerivozaV3", 360),
        ("Ultranaut", 440),
        ("Amygdala", 280),
        ("DerivozaV4", 420),
        ("Suttron", 140),
        ("Presidentron", 2732),
        ("KingKupa", 180),
        ("Chimothy", 150),
        ("Kentron", 200),
        ("LittleWillie", 30),
        ("DerivozaPrime", 2500),
        ("Marg", 110),
        ("Razza", 360),
        ("Polyhedronald", 220),
        ("Ferdandandy", 240),
        ("Marleaux", 140),
        ("SliceyGary", 220),
        ("INTIMID8R", 160),
        ("Yaybot", 50),
        ("HansGrubot", 640),
        ("LangR", 2000),
        ("UrbA", 2000),
        ("SpikyJoe", 200),
        ("Xilen", 960),
        ("Garvitron", 1400),
        ("PeterMeatperson", 777),
        ("MostOfPeter", 777),
        ("RemainsOfPeter", 777),
        ("TracesOfPeter", 777),
        ("Barbester", 560),
    ];

    /// <summary>All captains by their numbers.</summary>
    public static IReadOnlyList<CaptainData> Captains { get => Built(field); private set; }

    /// <summary>All taunts by their numbers.</summary>
    public static IReadOnlyList<HeckleData> Heckles { get => Built(field); private set; }

    /// <summary>All skins of hulls by their numbers.</summary>
    public static IReadOnlyList<BodykitData> Bodykits { get => Built(field); private set; }

    /// <summary>
    /// Pads the number to two digits and appends the name from the same row: 3 gives
    /// "Exoskeleton03Hexapod.png" and 12 gives "Exoskeleton12DerivozaV2.png". Unlike the lookup by
    /// key below, a number outside the table throws instead of falling back to captain 0.
    /// </summary>
    public static string GetCaptainSpriteFilename(int captainId) =>
        captainId >= 0 && captainId < CaptainRows.Length
            ? $"Exoskeleton{captainId:00}{CaptainRows[captainId].SpriteName}.png"
            : throw new ArgumentException(
                $"Invalid captain ID: {captainId}. Valid range is 0-{CaptainRows.Length - 1}.");

    /// <summary>The number in a captain's key; 0, the player's first captain, if there is none that counts.</summary>
    public static int GetCaptainIdFromExoKey(IPrefabKey? captainKey)
    {
        // A null key, or a key without a name, becomes an empty string, which fails the prefix
        // test and so ends as 0.
        string name = captainKey?.PrefabName ?? "";
        // The tests run from left to right, so the text is cut only after the prefix is known to
        // be there. "CaptainExo07" gives 7. "CaptainExo" alone, "CaptainExo7b" and a number too
        // large for an int fail to parse, "CaptainExo-1" parses but is negative, and
        // "CaptainExo51" is one past the last row, 50; all of these give 0. A result of 0
        // therefore doesn't prove that the key named captain 0.
        return name.StartsWith(CaptainKeyPrefix, StringComparison.OrdinalIgnoreCase)
            && int.TryParse(name.AsSpan(CaptainKeyPrefix.Length), CultureInfo.InvariantCulture, out int id)
            && id >= 0
            && id < CaptainRows.Length
                ? id
                : 0;
    }

    private static void BuildShop()
    {
        // The index that Select supplies becomes the captain's number, which keeps it equal to the
        // index that the two lookups above use on CaptainRows.
        Captains = [.. CaptainRows.Select((row, index) => new CaptainData(row.Cost, index))];
        // Taunts have no table of their own: they differ only in their numbers, from 0 to
        // NUM_OF_HECKLES - 1, and share one price.
        Heckles = [.. Enumerable.Range(0, NUM_OF_HECKLES).Select(index => new HeckleData(HeckleCost, index))];

        (int Cost, HullType Hull)[] bodykits =
        [
            (999999, HullType.Trident),
            (480, HullType.Dozizired),
            (1000, HullType.Eagle),
            (480, HullType.Hammerhead),
            (500, HullType.Longbow),
            (1250, HullType.Megalodon),
            (300, HullType.Raptor),
            (450, HullType.Rockjaw),
            (1000, HullType.TasDevil),
            (1000, HullType.Yeti),
            (800, HullType.Rickshaw),
            (1150, HullType.BlackRig),
            (650, HullType.Trident),
            (800, HullType.Trident),
            (450, HullType.Trident),
            (800, HullType.Raptor),
            (300, HullType.Raptor),
            (600, HullType.Dozizired),
            (900, HullType.Dozizired),
            (300, HullType.Hammerhead),
            (700, HullType.Eagle),
            (750, HullType.Eagle),
            (600, HullType.BlackRig),
            (700, HullType.BlackRig),
            (1150, HullType.Longbow),
            (1150, HullType.Longbow),
            (1100, HullType.Megalodon),
            (1300, HullType.Megalodon),
            (900, HullType.Rickshaw),
            (1100, HullType.Rickshaw),
            (450, HullType.Rockjaw),
            (500, HullType.Rockjaw),
            (1300, HullType.TasDevil),
            (1100, HullType.TasDevil),
            (1000, HullType.Yeti),
            (1050, HullType.Yeti),
            (1500, HullType.Flea),
            (720, HullType.Flea),
            (1040, HullType.Microlodon),
            (960, HullType.Microlodon),
            (1040, HullType.Shepherd),
            (1040, HullType.Shepherd),
            (1040, HullType.Goatherd),
            (1040, HullType.Goatherd),
            (960, HullType.Pistol),
            (960, HullType.Pistol),
            (850, HullType.Megalith),
            (1650, HullType.Megalith),
            (1120, HullType.Megalith),
            (1000, HullType.Megalith),
            (1400, HullType.Longbow),
            (1000, HullType.Rickshaw),
            (1200, HullType.Yeti),
            (1000, HullType.Hammerhead),
            (1000, HullType.October),
            (1000, HullType.October),
            (1000, HullType.October),
            (1000, HullType.October),
            (1000, HullType.October),
        ];
        // Numbers the skins from 0 to 58 by their rows. A hull can have several skins in scattered
        // places, so the number tells skins apart and the hull doesn't: Trident has rows 0, 12, 13
        // and 14, and row 12 becomes a skin with price 650 and number 12.
        Bodykits = [.. bodykits.Select((row, index) => new BodykitData(row.Cost, index, row.Hull))];
    }
}
