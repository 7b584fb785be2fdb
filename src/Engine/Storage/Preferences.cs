using System.Globalization;
using System.Text.Json;

namespace Ironwake.Engine.Storage;

/// <summary>
/// Small values by key that outlast the run. What changes is on disk at the end of the frame. A file that can't be
/// read counts as empty.
/// </summary>
public sealed class Preferences
{
    private const int PauseAfterFailureInMs = 10_000;

    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    private readonly string _path;
    private readonly SortedDictionary<string, string> _values;
    private bool _hasChanged;
    private long _triesAgainAt;

    internal Preferences(PersistentFolder folder, string? suffix = null)
    {
        _path = folder.PathOf(suffix is null ? "preferences.json" : $"preferences_{suffix}.json");
        _values = Read(_path);
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public string GetText(string key, string fallback = "") => _values.GetValueOrDefault(key, fallback);

    public int GetNumber(string key, int fallback = 0) =>
        _values.TryGetValue(key, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : fallback;

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out string? before) && before == value)
            return;
        _values[key] = value;
        _hasChanged = true;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Writes what has changed. After a failure that waits a while, unless this is the last chance.</summary>
    public void Save(bool isLast = false)
    {
        if (!_hasChanged || !isLast && Environment.TickCount64 < _triesAgainAt)
            return;

        try
        {
            SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(_values, Format));
            _hasChanged = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "Preferences can't be written");
            _triesAgainAt = Environment.TickCount64 + PauseAfterFailureInMs;
        }
    }

    private static SortedDictionary<string, string> Read(string path)
    {
        try
        {
            if (File.Exists(path))
                return new(JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [], StringComparer.Ordinal);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(exception, "Preferences can't be read");
        }

        return new(StringComparer.Ordinal);
    }
}
