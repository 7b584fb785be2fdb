using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ironwake.Content;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.Data.Static;

/// <summary>
/// The orders in which computer opponents build up their cruisers. Where a key is missing, the opponent builds what
/// its strategy wants to attack with. They come from the catalogue.
/// </summary>
public static class StaticBuildOrders
{
    private static Table? _table;

    /// <summary>A steady build-up with an attack now and then.</summary>
    public static IReadOnlyList<BuildingKey?> Balanced => Get();

    /// <summary>Drones first and attacks late.</summary>
    public static IReadOnlyList<BuildingKey?> Boom => Get();

    /// <summary>Attacks first and drones between them.</summary>
    public static IReadOnlyList<BuildingKey?> Rush => Get();

    private static Table Loaded => _table ?? throw new InvalidOperationException("StaticData.Initialise loads the build orders.");

    /// <summary>The order of that name, or nothing if there is none.</summary>
    public static IReadOnlyList<BuildingKey?>? Find(string name) => Loaded.BuildOrders.GetValueOrDefault(name)?.Buildings;

    internal static void Load() => _table = ContentRows.Read<Table>(StaticData.Catalogue, "BuildOrders");

    /// <summary>The ways to attack of skirmishes in a style.</summary>
    internal static IReadOnlyList<OffensiveRequest[]> GetSkirmishAttacks(StrategyType style) => Loaded.SkirmishAttacks[style];

    private static IReadOnlyList<BuildingKey?> Get([CallerMemberName] string name = "") => Loaded.BuildOrders[name].Buildings;

    private sealed record Table(
        IReadOnlyDictionary<string, BuildOrder> BuildOrders,
        IReadOnlyDictionary<StrategyType, IReadOnlyList<OffensiveRequest[]>> SkirmishAttacks) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized()
        {
            foreach (StrategyType style in Enum.GetValues<StrategyType>())
            {
                RowFaults.Require(BuildOrders.ContainsKey(style.ToString()), "buildOrders", $"must have one called {style}");
                RowFaults.Require(SkirmishAttacks.ContainsKey(style), "skirmishAttacks", $"must have some for {style}");
            }
        }
    }

    /// <summary>A list of texts such as "Artillery", "3 DroneStation" and "attack".</summary>
    [JsonConverter(typeof(Reader))]
    private sealed record BuildOrder(IReadOnlyList<BuildingKey?> Buildings)
    {
        private const string Attack = "attack";

        private sealed class Reader : JsonConverter<BuildOrder>
        {
            public override BuildOrder Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
                new([.. JsonSerializer.Deserialize<List<string>>(ref reader, options)!.SelectMany(Parse)]);

            public override void Write(Utf8JsonWriter writer, BuildOrder value, JsonSerializerOptions options) => throw new NotSupportedException();

            private static IEnumerable<BuildingKey?> Parse(string text)
            {
                string name = text[(text.IndexOf(' ') + 1)..];
                int count = 1;
                if (name.Length < text.Length && !int.TryParse(text.AsSpan(0, text.Length - name.Length), out count))
                    throw new JsonException($"\"{text}\" must begin with a number or have no space.");
                BuildingKey? building = name == Attack
                    ? null
                    : StaticPrefabKeys.Buildings.Table.Find(name) ?? throw new JsonException($"\"{name}\" is no building.");
                return Enumerable.Repeat(building, count);
            }
        }
    }
}
