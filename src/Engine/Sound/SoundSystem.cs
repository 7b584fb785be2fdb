using System.Numerics;

namespace Ironwake.Engine.Sound;

/// <summary>Everything that sounds. Without a device it runs on in silence, with the host's clock.</summary>
public sealed class SoundSystem
{
    private const int FrameLength = (int)(SoundMixer.SampleRate * Clock.FrameLength + 0.5f);

    // A device that hasn't asked for so many frames is gone; the clock takes over until it comes back.
    private const int PatienceInFrames = 30;

    private readonly List<SoundSource> _sources = [];
    private int _lastReadCount;
    private int _framesWithoutRead = PatienceInFrames;

    internal SoundSystem() { }

    /// <summary>Where the device gets its blocks from.</summary>
    public SoundMixer Mixer { get; } = new();

    /// <summary>Pauses every source but those that ignore it. They keep their places.</summary>
    public bool IsPaused { get; set; }

    internal double Seconds { get; private set; }

    /// <summary>Starts of all sources so far: what is random about a start is drawn from its number.</summary>
    internal int StartCount { get; set; }

    /// <summary>A clock that stands while <see cref="IsPaused"/>.</summary>
    internal double UnpausedSeconds { get; private set; }

    /// <summary>Sources that the mixer plays or holds; for tests and overlays.</summary>
    public int SourceCount => _sources.Count;

    /// <summary>Once a frame: hands over what changed, follows moving sources and ends what has played out.</summary>
    internal void Advance()
    {
        Seconds += Clock.FrameLength;
        UnpausedSeconds += IsPaused ? 0 : Clock.FrameLength;
        if (!Mixer.IsHeard)
            return;

        OrderAll();
        if (!IsDeviceReading())
            Mixer.Skip(FrameLength);

        for (int i = 0; i < _sources.Count; i++)
            _sources[i].NoticeEnd();
    }

    internal void Follow(SoundSource source)
    {
        if (!source.IsFollowed)
            _sources.Add(source);
        source.IsFollowed = true;
    }

    private void OrderAll()
    {
        Vector2 ear = GameHost.Current.Drawing.MainCamera?.Transform.Position2D ?? Vector2.Zero;
        using Lock.Scope orders = Mixer.BeginOrders();

        int kept = 0;
        for (int i = 0; i < _sources.Count; i++)
        {
            SoundSource source = _sources[i];
            source.IsFollowed = source.Order(Mixer, ear, IsPaused);
            if (source.IsFollowed)
                _sources[kept++] = source;
        }

        _sources.RemoveRange(kept, _sources.Count - kept);
    }

    private bool IsDeviceReading()
    {
        int readCount = Mixer.ReadCount;
        _framesWithoutRead = readCount == _lastReadCount ? _framesWithoutRead + 1 : 0;
        _lastReadCount = readCount;
        return _framesWithoutRead < PatienceInFrames;
    }
}
