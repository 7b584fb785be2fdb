using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Ironwake.Content;

/// <summary>
/// Reads the designers' rows: one JSON file for each thing, in one folder for each kind. A row that "extends" another
/// of its folder says only what is its own. A file whose name begins with "_" is there to be extended and no more.
/// </summary>
public static class ContentRows
{
    private const string Extends = "extends";

    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase, allowIntegerValues: false) },
    };

    private static readonly JsonDocumentOptions Document = new()
    {
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        CommentHandling = JsonCommentHandling.Skip,
    };

    private static string Root => Path.Combine(AppContext.BaseDirectory, "Content", "Rows");

    /// <summary>The names of all things of a kind.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Root, folder), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => !name.StartsWith('_'))
            .Order(StringComparer.Ordinal);

    /// <summary>Fails with the file and the field of whatever is wrong.</summary>
    public static TRow Read<TRow>(string folder, string name)
    {
        string file = $"{folder}/{name}.json";
        try
        {
            return ReadWhole(folder, name, depth: 0).Deserialize<TRow>(Format)!;
        }
        catch (Exception exception) when (exception is JsonException or IOException or InvalidOperationException)
        {
            throw new InvalidDataException($"{file}: {exception.Message}", exception);
        }
    }

    private static JsonObject ReadWhole(string folder, string name, int depth)
    {
        const int MostGenerations = 8;
        if (depth > MostGenerations)
            throw new JsonException($"{name} extends itself, or too many others.");

        string text = File.ReadAllText(Path.Combine(Root, folder, $"{name}.json"));
        JsonObject row = JsonNode.Parse(text, documentOptions: Document)!.AsObject();
        if (!row.Remove(Extends, out JsonNode? extended))
            return row;

        JsonObject whole = ReadWhole(folder, extended!.GetValue<string>(), depth + 1);
        Merge(whole, row);
        return whole;
    }

    /// <summary>Objects are merged field by field; lists and values take the place of the earlier ones.</summary>
    private static void Merge(JsonObject whole, JsonObject own)
    {
        foreach ((string field, JsonNode? value) in own)
        {
            if (value is JsonObject part && whole[field] is JsonObject earlierPart)
                Merge(earlierPart, part);
            else
                whole[field] = value?.DeepClone();
        }
    }
}
