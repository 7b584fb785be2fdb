using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Ironwake.Data.Models;

namespace Ironwake.Data.Cloud;

/// <summary>
/// The cloud record as JSON. Keys are written as "_coins"; some versions wrote "coins", which counts where the other
/// form says nothing.
/// </summary>
internal static class CloudRecordFormat
{
    private const float SmallestScore = 0.0001f;

    private static readonly JsonSerializerOptions Written = CreateOptions(name => name switch
    {
        "buildingsToCategories" => "_buildLimits",
        "unitsToCategories" => "_unitLimits",
        _ => "_" + name,
    });

    private static readonly JsonSerializerOptions Plain = CreateOptions(name => name);

    public static string Write(SaveGameModel record) => JsonSerializer.Serialize(record, Written);

    /// <summary>The record, or nothing for "null". Throws if the text isn't one.</summary>
    public static SaveGameModel? Read(string text)
    {
        if (JsonSerializer.Deserialize<SaveGameModel>(text, Written) is not { } record)
            return null;

        SaveGameModel twin = JsonSerializer.Deserialize<SaveGameModel>(text, Plain)!;
        foreach (JsonPropertyInfo property in Written.GetTypeInfo(typeof(SaveGameModel)).Properties)
        {
            object? other = property.Get!(twin);
            if (SaysNothing(property.Get(record)) && !SaysNothing(other))
                property.Set!(record, other);
        }

        return record;
    }

    private static bool SaysNothing(object? value) => value is null or "" or 0 or 0L or false or > -SmallestScore and < SmallestScore;

    private static JsonSerializerOptions CreateOptions(Func<string, string> getKey) => new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver().WithAddedModifier(type =>
        {
            foreach (JsonPropertyInfo property in type.Properties)
            {
                if (type.Type == typeof(SaveGameModel))
                {
                    property.Name = getKey(property.Name);
                    property.ShouldSerialize = (_, value) => value is not (null or 0 or 0L or 0f or false);
                }
                else if (property.Set is null)
                {
                    property.Name = nameof(LoadoutPreset.IsEmpty);
                }
            }
        }),
    };
}
