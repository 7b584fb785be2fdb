using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Ironwake.Online.Protocol;

/// <summary>The JSON between client and server. Reading refuses whatever lacks something that its type promises.</summary>
public static class WireFormat
{
    private const int MaxDepth = 16;

    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        MaxDepth = MaxDepth,

        // A saved game is JSON within JSON, and nothing here ends up in a web page.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver().WithAddedModifier(RefuseMissingElements),
    };

    /// <exception cref="JsonException">It is no such thing.</exception>
    public static T Read<T>(ReadOnlySpan<byte> json) => NotNull(JsonSerializer.Deserialize<T>(json, Options));

    /// <inheritdoc cref="Read"/>
    public static async Task<T> ReadAsync<T>(Stream json) => NotNull(await JsonSerializer.DeserializeAsync<T>(json, Options));

    public static byte[] Write<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    private static T NotNull<T>(T? value) => value ?? throw new JsonException("It is null.");

    private static void RefuseMissingElements(JsonTypeInfo type)
    {
        if (type.Kind is not (JsonTypeInfoKind.Enumerable or JsonTypeInfoKind.Dictionary))
            return;

        type.OnDeserialized = collection =>
        {
            foreach (object? element in (collection as IDictionary)?.Values ?? (IEnumerable)collection)
                NotNull(element);
        };
    }
}
