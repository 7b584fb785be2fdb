using System.Text.Json;

namespace Ironwake.Data.RemoteConfiguration;

/// <summary>Reads the documents with which the online services tune the game.</summary>
public static class RemoteDocument
{
    // The documents spell their keys in several ways.
    private static readonly JsonSerializerOptions Options = new() { PropertyNameCaseInsensitive = true };

    /// <summary>The document, or nothing if it is blank. What it doesn't mention is missing, zero or false.</summary>
    public static T? Read<T>(string? json) where T : class =>
        string.IsNullOrWhiteSpace(json) ? null : JsonSerializer.Deserialize<T>(json, Options);
}
