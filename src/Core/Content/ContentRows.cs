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
    private const string Kind = "kind";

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

    static ContentRows()
    {
        foreach (JsonConverter reader in NamedValues.Readers)
            Format.Converters.Add(reader);
    }

    private static string Root => Path.Combine(AppContext.BaseDirectory, "Content", "Rows");

    /// <summary>The names of all things of a kind.</summary>
    public static IEnumerable<string> NamesIn(string folder) => !Directory.Exists(Path.Combine(Root, folder))
        ? []
        : Directory.EnumerateFiles(Path.Combine(Root, folder), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => !name.StartsWith('_'))
            .Order(StringComparer.Ordinal);

    /// <summary>Fails with the file and the field of whatever is wrong.</summary>
    public static TRow Read<TRow>(string folder, string name) => Read(folder, name, row => row.Deserialize<TRow>(Format)!);

    /// <summary>Reads a row whose "kind" says which record it is.</summary>
    /// <param name="findRecord">Gives nothing for a kind that it doesn't know.</param>
    public static TRow ReadByKind<TRow>(string folder, string name, Func<string, Type?> findRecord) => Read(folder, name, row =>
    {
        Type? record = row[Kind] is { } kind ? findRecord(kind.GetValue<string>()) : null;
        return (TRow)row.Deserialize(record ?? throw new JsonException($"\"{Kind}\" names no family."), Format)!;
    });

    /// <summary>The same numbers with what a row says differently, as if it extended them.</summary>
    public static TPart Change<TPart>(TPart part, JsonObject changes)
    {
        JsonObject whole = JsonSerializer.SerializeToNode(part, Format)!.AsObject();
        Merge(whole, changes);
        return whole.Deserialize<TPart>(Format)!;
    }

    private static TRow Read<TRow>(string folder, string name, Func<JsonObject, TRow> interpret)
    {
        try
        {
            return interpret(ReadWhole(folder, name, depth: 0));
        }
        catch (Exception exception) when (exception is JsonException or IOException or InvalidOperationException)
        {
            string place = exception is JsonException { Path: { Length: > 1 } path } ? $" at {path}" : "";
            throw new InvalidDataException($"{folder}/{name}.json{place}: {exception.Message}", exception);
        }
    }

    /// <summary>A table that is no JSON, by its folder and file.</summary>
    public static string ReadText(string file) => File.ReadAllText(Path.Combine(Root, file));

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

/// <summary>For rows that check themselves when they have been read. <see cref="ContentRows"/> adds the file's name.</summary>
public static class RowFaults
{
    /// <summary>Refuses a value that can't work.</summary>
    /// <param name="field">As the file spells it.</param>
    /// <param name="rule">Goes on from the field's name: "must be above 0".</param>
    public static void Require(bool isSound, string field, string rule)
    {
        if (!isSound)
            throw new JsonException($"\"{field}\" {rule}.");
    }

    public static void RequirePositive(float value, string field) => Require(value > 0, field, "must be above 0");

    public static void RequireAny<T>(IReadOnlyCollection<T> list, string field) => Require(list.Count > 0, field, "must name at least one");
}
