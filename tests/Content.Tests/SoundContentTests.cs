using System.Reflection;
using System.Text;
using Ironwake.Data.Static;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Sound.Synthesis;
using Ironwake.UI.Sound;
using static Ironwake.UI.Sound.PrioritisedSoundKeys.Events;

namespace Ironwake.Content.Tests;

public sealed class SoundContentTests
{
    /// <summary>Set it to a folder to get every sound there as a .wav file.</summary>
    private const string OutputVariable = "IRONWAKE_WRITE_SOUNDS";

    private const float LongestToRender = 25;
    private const float Loudest = -13;

    private readonly SoundLibrary _library = new(SoundContent.Folder);

    [Fact]
    public void EverySoundCanBeHeardAndNoneHurts()
    {
        string? output = Environment.GetEnvironmentVariable(OutputVariable);
        string[] problems =
        [
            .. _library.Names.AsParallel().AsOrdered().Select(name =>
            {
                try
                {
                    // Long music takes seconds; that its score can be played has to do for every day.
                    if (output is null && _library.Load(name).Length > LongestToRender)
                        return "";

                    SoundClip clip = Render(name);
                    if (output is not null)
                        WaveFile.Write(clip, Path.Combine(Directory.CreateDirectory(output).FullName, name.Replace('/', ' ') + ".wav"));
                    return Judge(clip);
                }
                catch (DescriptionException exception)
                {
                    return exception.Message;
                }
            }).Where(problem => problem.Length > 0),
        ];
        Assert.True(problems.Length == 0, string.Join(Environment.NewLine, problems));
    }

    [Fact]
    public void EveryKeyHasItsSoundAndTheDangerLayersFitTheirMusic()
    {
        SoundKey[] keys = [.. Constants<SoundKey>(typeof(SoundKeys))];
        SoundKeyPair[] pairs = [.. Constants<SoundKeyPair>(typeof(SoundKeys))];
        Assert.NotEmpty(keys);
        Assert.Empty(keys.Concat(pairs.SelectMany(pair => new[] { pair.PrimaryKey, pair.SecondaryKey }))
            .Select(NameOf)
            .Except(_library.Names));
        Assert.All(pairs, pair => Assert.Equal(
            _library.Load(NameOf(pair.PrimaryKey)).FrameCount,
            _library.Load(NameOf(pair.SecondaryKey)).FrameCount));
    }

    public static TheoryData<float, PrioritisedSoundKey[]> AnnouncementsByLoudness => new()
    {
        { -21, [Drones.Focusing, Drones.AllFocused, Drones.Dispersing, Targetting.NewTarget, Targetting.TargetCleared] },
        { -19, [Drones.NewDronesReady, PrioritisedSoundKeys.Completed.Ultra, PrioritisedSoundKeys.Completed.Buildings.Shields] },
        { -17, [Drones.Idle, Drones.NotEnoughDronesToBuild, IncompleteFactory, PopulationLimitReached, Cruiser.NoBuildingSlotsLeft] },
        { -15, [Cruiser.UnderAttack] },
        { -13, [Cruiser.SignificantlyDamaged, EnemyStartedUltra] },
    };

    [Theory]
    [MemberData(nameof(AnnouncementsByLoudness))]
    public void AnAnnouncementIsAsLoudAsItMattersSpokenOrWhistled(float loudness, PrioritisedSoundKey[] announcements)
    {
        foreach (bool isWhistled in (bool[])[true, false])
        {
            PrioritisedSoundKeys.SetSoundKeys(isWhistled);
            Assert.All(announcements, announcement =>
                Assert.Equal(loudness, Measure(Render(NameOf(announcement.Key))), 0.5f));
        }
    }

    /// <summary>The first moment is what tells the player, eyes closed, who is shooting and who is hit.</summary>
    [Theory]
    [InlineData(true, "Firing/anti-air", "Firing/small-cannon", "Firing/artillery", "Firing/big-cannon", "Firing/broadsides", "Firing/RailCannon")]
    [InlineData(false, "Explosions/small", "Explosions/default", "Explosions/bomb", "Deaths/aircraft", "Deaths/building", "Deaths/ship", "Deaths/cruiser")]
    public void AGunBeginsWithACrackAndAnExplosionWithoutOne(bool cracks, params string[] sounds) => Assert.All(sounds, sound =>
    {
        ReadOnlySpan<short> start = Render(sound).Samples[..(SoundMixer.SampleRate / 20)];
        double power = 0;
        double change = 0;
        for (int i = 1; i < start.Length; i++)
        {
            power += Math.Pow(start[i], 2);
            change += Math.Pow(start[i] - start[i - 1], 2);
        }

        // The share is 0.1 for a tone of 2.2 kHz and 0.02 for one of 1 kHz.
        Assert.InRange(change / power, cracks ? 0.1 : 0, cracks ? 4 : 0.02);
    });

    /// <summary>In a library of its own, as each forgets long music after the next few pieces.</summary>
    private static SoundClip Render(string name)
    {
        SoundClip clip = new SoundLibrary(SoundContent.Folder).Load(name);
        clip.PrepareNow();
        return clip;
    }

    /// <summary>A clip sounds from both sides, also when it has one channel.</summary>
    private static float Measure(SoundClip clip)
    {
        float[][] sides = [.. Enumerable.Range(0, clip.Channels).Select(channel => new float[clip.FrameCount])];
        for (int i = 0; i < clip.Samples.Length; i++)
            sides[i % clip.Channels][i / clip.Channels] = clip.Samples[i] / (float)short.MaxValue;
        return LoudnessMeter.Measure(sides[0], sides[^1]);
    }

    private static string NameOf(SoundKey key) => $"{key.Type}/{key.Name}";

    private static IEnumerable<T> Constants<T>(Type group) => group
        .GetProperties(BindingFlags.Public | BindingFlags.Static)
        .Where(property => property.PropertyType == typeof(T))
        .Select(property => (T)property.GetValue(null)!)
        .Concat(group.GetNestedTypes().SelectMany(Constants<T>));

    private static string Judge(SoundClip clip)
    {
        StringBuilder problems = new();
        int peak = 0;
        long sum = 0;
        foreach (short sample in clip.Samples)
        {
            peak = Math.Max(peak, Math.Abs((int)sample));
            sum += sample;
        }

        float loudness = Measure(clip);
        Check(peak < short.MaxValue * 0.95f, "clips");
        Check(Math.Abs(sum / (float)clip.Samples.Length) < short.MaxValue * 0.002f, "is off centre");
        Check(loudness > -40, $"can't be heard ({loudness:0})");
        Check(loudness <= Loudest + 0.5f, $"is too loud ({loudness:0})");

        // The end of a loop runs on into its beginning; everything else dies away.
        int step = Math.Abs(clip.Samples[0] - clip.Samples[^clip.Channels]);
        Check(step <= Math.Max(LargestStep(clip), 32), "clicks where it ends");
        return problems.ToString();

        void Check(bool isFine, string problem)
        {
            if (!isFine)
                problems.Append($"{clip.Name} {problem}. ");
        }
    }

    private static int LargestStep(SoundClip clip)
    {
        int largest = 0;
        for (int i = clip.Channels; i < clip.Samples.Length; i++)
            largest = Math.Max(largest, Math.Abs(clip.Samples[i] - clip.Samples[i - clip.Channels]));
        return largest;
    }
}
