using System.Text.Json;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>The JSON in which a device tells a host who it is.</summary>
public static class PayloadJson
{
    /// <summary>In bytes.</summary>
    public const int MaxLength = 1024;

    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true,
    };

    public static byte[] Write<T>(T payload) => JsonSerializer.SerializeToUtf8Bytes(payload, Options);

    /// <returns>None for bytes that are too many, or not all of such a payload.</returns>
    public static T? TryRead<T>(byte[] bytes) where T : class
    {
        try
        {
            return bytes.Length <= MaxLength ? JsonSerializer.Deserialize<T>(bytes, Options) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
