using System.Reflection;
using System.Text.Json;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Configuration;

/// <summary>The documents that tune the game: those that ship, with the operator's files in their place. A file's name is its key.</summary>
internal sealed class ConfigurationService(ServicesOptions options, ILogger<ConfigurationService> log)
{
    private static readonly Dictionary<string, string> Defaults = ReadDefaults();

    /// <remarks>The files are read for each request, so that an edit needs no restart.</remarks>
    public async Task<Dictionary<string, string>> Read()
    {
        Dictionary<string, string> documents = new(Defaults);
        string folder = Path.Combine(options.DataFolder, "configuration");
        foreach (string path in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [])
        {
            try
            {
                documents[Path.GetFileNameWithoutExtension(path)] = Compact(await File.ReadAllTextAsync(path));
            }
            catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
            {
                log.LogWarning("{Path} is left out: {Reason}", path, exception.Message);
            }
        }

        return documents;
    }

    private static Dictionary<string, string> ReadDefaults()
    {
        Assembly assembly = typeof(ConfigurationService).Assembly;
        return assembly.GetManifestResourceNames().ToDictionary(key => key, key =>
        {
            using StreamReader reader = new(assembly.GetManifestResourceStream(key)!);
            return Compact(reader.ReadToEnd());
        });
    }

    private static string Compact(string json) => JsonSerializer.Serialize(JsonElement.Parse(json));
}
