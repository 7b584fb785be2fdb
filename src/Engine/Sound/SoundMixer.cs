using System.Runtime.InteropServices;

namespace Ironwake.Engine.Sound;

/// <summary>
/// Adds up all voices. The sound device reads from it on a thread of its own; the game only ever waits for the
/// moment in which orders are handed over, never for the mixing.
/// </summary>
public sealed class SoundMixer
{
    public const int SampleRate = 44100;

    /// <summary>A new game plays effects at half of half the volume; this brings them back to where ears expect them.</summary>
    internal const float Gain = 2.25f;

    // Held while orders change hands.
    private readonly Lock _gate = new();

    // Held while mixing: a device that comes back may meet the clock that stood in for it.
    private readonly Lock _mixing = new();
    private readonly List<Voice> _voices = [];
    private readonly List<Voice> _arrivals = [];
    private readonly Limiter _limiter = new();

    internal SoundMixer() { }

    /// <summary>Set by whoever plays the mix, before anything sounds. Without it, no sound is made from its description or mixed.</summary>
    public bool IsHeard { get; set; }

    /// <summary>Blocks that have been read since start.</summary>
    internal int ReadCount { get; private set; }

    /// <summary>Fills a block with left and right samples in turns and moves on by its length.</summary>
    public void Read(Span<float> stereo)
    {
        using Lock.Scope mixing = _mixing.EnterScope();
        stereo.Clear();
        TakeOrders();
        foreach (Voice voice in CollectionsMarshal.AsSpan(_voices))
            voice.Mix(stereo);
        _limiter.Apply(stereo);
        ReadCount++;
    }

    /// <summary>Moves on without making a sound, while the device is away.</summary>
    internal void Skip(int frames)
    {
        using Lock.Scope mixing = _mixing.EnterScope();
        TakeOrders();
        foreach (Voice voice in CollectionsMarshal.AsSpan(_voices))
            voice.Skip(frames);
    }

    /// <summary>Opens the hand-over: orders that are given before the scope ends begin in the same instant.</summary>
    internal Lock.Scope BeginOrders() => _gate.EnterScope();

    /// <summary>Lets a voice take part; call it while orders are open.</summary>
    internal void Add(Voice voice)
    {
        if (voice.IsInMixer)
            return;
        voice.IsInMixer = true;
        _arrivals.Add(voice);
    }

    private void TakeOrders()
    {
        using (_gate.EnterScope())
        {
            foreach (Voice voice in CollectionsMarshal.AsSpan(_arrivals))
                _voices.Add(voice);
            _arrivals.Clear();

            int kept = 0;
            for (int i = 0; i < _voices.Count; i++)
            {
                Voice voice = _voices[i];
                voice.TakeOrder();
                if (voice.IsSilent)
                    voice.IsInMixer = false;
                else
                    _voices[kept++] = voice;
            }

            _voices.RemoveRange(kept, _voices.Count - kept);
        }
    }
}
