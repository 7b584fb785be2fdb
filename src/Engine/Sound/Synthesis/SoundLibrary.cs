using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>
/// The folder of sound descriptions. A sound is named by its folder and file, "Firing/artillery"; only what was
/// found at the start can be asked for, so a name never becomes a path.
/// </summary>
public sealed class SoundLibrary
{
    private const string InstrumentFolder = "Instruments/";
    private const float LongestSound = 30;
    private const int LongSound = 30 * SoundMixer.SampleRate;

    // The two layers of a battle, the theme of the menus, and one that is on its way.
    private const int MostLongClips = 4;

    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase, allowIntegerValues: false) },
    };

    private static readonly JsonDocumentOptions Document = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    private readonly Dictionary<string, string> _files = [];
    private readonly List<SoundClip> _longClips = [];

    public SoundLibrary(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            _files.Add(name, file);
        }
    }

    /// <summary>Every sound and piece of music; instruments aren't played by themselves.</summary>
    public IEnumerable<string> Names => _files.Keys.Where(name => !name.StartsWith(InstrumentFolder, StringComparison.Ordinal));

    /// <summary>The clip of a sound. Its description is read now; its samples are made when they can be heard.</summary>
    public SoundClip Load(string name)
    {
        IRenderer renderer = Read(name);
        SoundClip? clip = null;
        clip = new SoundClip(name, renderer.FrameCount, renderer.Channels, () =>
        {
            short[] samples = renderer.Render();
            if (renderer.FrameCount > LongSound)
                KeepOnlyTheLatest(clip!);
            return samples;
        });
        return clip;
    }

    /// <summary>Minutes of music take much memory, so only what was played last stays.</summary>
    private void KeepOnlyTheLatest(SoundClip clip)
    {
        lock (_longClips)
        {
            SoundClip? oldest = _longClips.Count < MostLongClips ? null : _longClips.MinBy(kept => kept.LastWanted);
            _longClips.Add(clip);
            if (oldest is null)
                return;
            _longClips.Remove(oldest);
            oldest.Forget();
        }

        // The game makes so little other garbage that a dozen forgotten pieces would pile up first.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    private IRenderer Read(string name)
    {
        try
        {
            using JsonDocument description = Open(name);
            return description.RootElement.TryGetProperty("parts", out _)
                ? new ScoreRenderer(name, ReadScore(name, description), instrument => ReadInstrument(name, instrument))
                : new SoundRenderer(name, ReadSound(name, description));
        }
        catch (FormatException exception)
        {
            throw new DescriptionException(name, exception.Message, exception);
        }
    }

    private static SoundDescription ReadSound(string name, JsonDocument description)
    {
        SoundDescription sound = Read<SoundDescription>(name, description);
        Require(sound.Length is > 0 and <= LongestSound, name, $"length must be above 0 and at most {LongestSound}");
        CheckLayers(name, sound.Layers);
        return sound;
    }

    private Score ReadScore(string name, JsonDocument description)
    {
        Score score = Read<Score>(name, description);
        Require(score.Parts.Length > 0, name, "parts: there are none");
        if (score.Follows is { } followed)
        {
            Require(score.Tempo == 0 && score.Order.Length == 0 && score.Sections.Count == 0, name,
                "tempo, sections and order come from the score that it follows");
            string leaderName = name[..(name.LastIndexOf('/') + 1)] + followed;
            using JsonDocument leaderDescription = Open(leaderName);
            Score leader = Read<Score>(leaderName, leaderDescription);
            score = score with
            {
                Tempo = leader.Tempo,
                Beats = leader.Beats,
                Sections = leader.Sections,
                Order = leader.Order,
                Loop = leader.Loop,
                Length = leader.Length,
            };
        }

        Require(score.Tempo is >= 20 and <= 300, name, "tempo must be from 20 to 300");
        Require(score.Length is null || (score.Length > 0 && !score.Loop), name, "length must be above 0, and a loop has none of its own");
        Require(score.Beats is > 0 and <= 16, name, "beats must be from 1 to 16");
        return score;
    }

    private Instrument ReadInstrument(string score, string name)
    {
        string key = InstrumentFolder + name;
        Require(_files.ContainsKey(key), score, $"there is no instrument \"{name}\"");
        using JsonDocument description = Open(key);
        Instrument instrument = Read<Instrument>(key, description);
        CheckLayers(key, instrument.Layers);
        return instrument;
    }

    private JsonDocument Open(string name)
    {
        if (!_files.TryGetValue(name, out string? file))
            throw new DescriptionException(name, "there is no such description");

        try
        {
            using FileStream stream = File.OpenRead(file);
            return JsonDocument.Parse(stream, Document);
        }
        catch (JsonException exception)
        {
            throw new DescriptionException(name, exception.Message, exception);
        }
    }

    private static T Read<T>(string name, JsonDocument description)
    {
        try
        {
            return description.Deserialize<T>(Format) ?? throw new JsonException("It is empty.");
        }
        catch (JsonException exception)
        {
            throw new DescriptionException(name, $"{exception.Path}: {exception.Message}", exception);
        }
    }

    private static void CheckLayers(string name, Layer[] layers)
    {
        Require(layers.Length > 0, name, "layers: there are none");
        for (int i = 0; i < layers.Length; i++)
        {
            Layer layer = layers[i];
            string place = $"layers[{i}]";
            Require(layer.Copies is >= 1 and <= 16, name, $"{place}.copies must be from 1 to 16");
            Require(layer.Resonance > 0, name, $"{place}.resonance must be above 0");
            Require(layer.Attack >= 0 && layer.Hold >= 0 && layer.Release > 0 && layer.Decay is null or > 0 && layer.At >= 0, name,
                $"{place}: times can't be negative, and nothing dies away in no time");
            Require(layer.Modes.All(mode => mode.Length == 3 && mode[0] > 0 && mode[2] > 0), name,
                $"{place}.modes must be lists of [pitch, volume, time to die away]");
            Require(layer.Repeat is null or { Times: > 0 and <= 1000, Every: >= 0 }, name, $"{place}.repeat must be from 1 to 1000 times");
        }
    }

    private static void Require(bool isFine, string name, string rule)
    {
        if (!isFine)
            throw new DescriptionException(name, rule);
    }
}
