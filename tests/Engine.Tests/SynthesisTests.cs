using Ironwake.Engine.Sound;
using Ironwake.Engine.Sound.Synthesis;

namespace Ironwake.Engine.Tests;

public sealed class SynthesisTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("""{ "length": 1, "layers": [{ "wawe": "sine" }] }""", "wawe")]
    [InlineData("""{ "length": 1, "layers": [{ "wave": "green" }] }""", "$.layers[0].wave")]
    [InlineData("""{ "length": 1, "layers": [{ "pitch": [[0, 100], [1, 0]] }] }""", "$.layers[0].pitch")]
    [InlineData("""{ "length": 1, "layers": [{}, { "resonance": 0 }] }""", "layers[1].resonance")]
    [InlineData("""{ "layers": [{}] }""", "length")]
    [InlineData("""{ "tempo": 60, "parts": [{ "instrument": "lute", "notes": "1" }] }""", "lute")]
    [InlineData("""{ "tempo": 60, "parts": [{ "instrument": "pipe", "notes": "A4 H4" }] }""", "parts[0]: \"H4\"")]
    [InlineData("""{ "tempo": 60, "sections": { "a": "Am Xm" }, "order": "a", "parts": [{ "instrument": "pipe", "notes": "1" }] }""", "Xm")]
    [InlineData("""{ "follows": "nobody", "parts": [{ "instrument": "pipe", "notes": "1" }] }""", "nobody")]
    public void ABrokenDescriptionNamesItsFileAndField(string description, string field)
    {
        Write("Firing/gun", description);
        DescriptionException exception = Assert.Throws<DescriptionException>(() => Open().Load("Firing/gun"));
        Assert.Contains(field, exception.Message);
        Assert.Contains(field == "nobody" ? "Firing/nobody" : "Firing/gun", exception.Message);
    }

    [Fact]
    public void ALoopRunsOnWithoutASeamAndSoundsTheSameEveryTime()
    {
        // 100.3 hertz don't fit into half a second: the loop has to tune itself.
        Write("Engines/boat", """
            {
              "length": 0.5, "loop": true,
              "layers": [{ "pitch": 100.3, "vibrato": { "rate": 5, "depth": 0.3 } }, { "wave": "brown", "lowPass": 200 }],
              "echo": { "delay": 0.11, "feedback": 0.4, "volume": -6 },
              "reverb": { "length": 0.8, "volume": -6 }
            }
            """);
        ReadOnlySpan<short> samples = Render("Engines/boat");

        int largest = 0;
        for (int i = 2; i < samples.Length; i++)
            largest = Math.Max(largest, Math.Abs(samples[i] - 2 * samples[i - 1] + samples[i - 2]));
        Assert.InRange(Math.Abs(samples[1] - 2 * samples[0] + samples[^1]), 0, largest);
        Assert.InRange(Math.Abs(samples[0] - 2 * samples[^1] + samples[^2]), 0, largest);
        Assert.Equal(samples, Render("Engines/boat"));
    }

    [Fact]
    public void ADangerLayerTakesOverTheBarsOfItsMusic()
    {
        Write("Music/calm", """
            { "tempo": 120, "beats": 3, "loop": true, "sections": { "a": "Dm F", "b": "C" }, "order": "a b a", "parts": [{ "instrument": "pipe", "notes": "*" }] }
            """);
        Write("Music/storm", """{ "follows": "calm", "parts": [{ "instrument": "pipe", "notes": "1 1 1", "in": "a" }] }""");
        Assert.Equal(7.5f, Open().Load("Music/calm").Length, 0.001f);
        Assert.Equal(Open().Load("Music/calm").FrameCount, Open().Load("Music/storm").FrameCount);
    }

    [Fact]
    public void OfLongMusicWhatWasPlayedLastStays()
    {
        Write("Music/long", """{ "tempo": 20, "loop": true, "sections": { "a": "C C C" }, "order": "a", "parts": [{ "instrument": "pipe", "notes": "1" }] }""");
        SoundLibrary library = Open();
        SoundClip[] clips = [.. Enumerable.Range(0, 5).Select(_ => library.Load("Music/long"))];
        Array.ForEach(clips[..4], clip => clip.PrepareNow());
        clips[0].Prepare();
        clips[4].PrepareNow();
        Assert.Equal([false, true, false, false, false], clips.Select(clip => clip.Samples.IsEmpty));
    }

    [Theory]
    [InlineData("Dm", "F", "53 57 60")]
    [InlineData("Am", "C/E", "55 60 64")]
    [InlineData("C", "Am7", "55 57 60 64")]
    public void VoicesMoveAsLittleAsTheyCan(string first, string second, string notes)
    {
        int middle = Pitch.Parse("B3");
        int[] before = Chord.Parse(first).Lay(null, middle);
        Assert.Equal(notes, string.Join(' ', Chord.Parse(second).Lay(before, middle)));
    }

    private SoundLibrary Open() => new(_folder);

    private ReadOnlySpan<short> Render(string name)
    {
        SoundClip clip = Open().Load(name);
        clip.PrepareNow();
        return clip.Samples;
    }

    private void Write(string name, string description)
    {
        Save("Instruments/pipe", """{ "layers": [{ "wave": "triangle" }] }""");
        Save(name, description);
    }

    private void Save(string name, string text)
    {
        string file = Path.Combine(_folder, name + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
