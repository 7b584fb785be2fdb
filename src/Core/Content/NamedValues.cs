using System.Text.Json;
using System.Text.Json.Serialization;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.UI.Sound;

namespace Ironwake.Content;

/// <summary>Lets rows name what the code has names for: a building, a hull, a piece of music.</summary>
internal static class NamedValues
{
    public static IEnumerable<JsonConverter> Readers { get; } =
    [
        new Reader<BuildingKey>("building", name => StaticPrefabKeys.Buildings.Table.Find(name)),
        new Reader<UnitKey>("unit", name => StaticPrefabKeys.Units.Table.Find(name)),
        new Reader<HullKey>("hull", name => StaticPrefabKeys.Hulls.Table.Find(name)),
        new Reader<SoundKeyPair>("music", SoundKeys.Music.Background.Find),
        new Reader<OffensiveRequest>("attack", OffensiveRequest.Parse),
        new CaptainReader(),
    ];

    private sealed class Reader<TValue>(string what, Func<string, TValue?> find) : JsonConverter<TValue> where TValue : class
    {
        public override TValue Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            string? name = reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName ? reader.GetString() : null;
            return find(name ?? "") ?? throw new JsonException($"\"{name}\" is no {what}.");
        }

        public override TValue ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            Read(ref reader, typeToConvert, options);

        public override void Write(Utf8JsonWriter writer, TValue value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    private sealed class CaptainReader : JsonConverter<CaptainExoKey>
    {
        public override CaptainExoKey Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            int number = reader.GetInt32();
            return number >= 0 && number < StaticPrefabKeys.CaptainExos.CaptainExoCount
                ? StaticPrefabKeys.CaptainExos.GetCaptainExoKey(number)
                : throw new JsonException($"There is no captain {number}.");
        }

        public override void Write(Utf8JsonWriter writer, CaptainExoKey value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
