namespace Ironwake.Engine.Sound;

/// <summary>The mixer's side of a source: where it stands in its clip, and how loud it is right now.</summary>
internal sealed class Voice
{
    // Volume changes are spread over such pieces, so that nothing clicks.
    private const int PieceLength = 64;
    private const float FadePerPiece = 1 / 8f;
    private const float GainChangePerPiece = 0.5f;

    private VoiceOrder _order;
    private double _position;
    private int _framesToWait;
    private float _left;
    private float _right;

    // Falls to 0 when the voice stops or is held. It takes the same time for every voice, whatever its volume, so
    // that voices that are held together stay in step.
    private float _fade;

    // Rises when samples arrive that were still being made.
    private float _presence;
    private volatile int _endedRun;

    /// <summary>Written by the game while orders are open.</summary>
    public VoiceOrder Wanted;

    /// <summary>Guarded like the orders.</summary>
    public bool IsInMixer;

    /// <summary>The last run that has played out.</summary>
    public int EndedRun => _endedRun;

    /// <summary>True when there is nothing to play until another run begins.</summary>
    public bool IsSilent => _order.Clip is null || _endedRun == _order.Run;

    public void TakeOrder()
    {
        if (Wanted.Clip is null)
        {
            // What sounds already fades out first.
            if (_fade <= 0 || _framesToWait > 0)
                _order.Clip = null;
            _order.IsHeld = true;
            return;
        }

        bool isNewRun = Wanted.Run != _order.Run;
        _order = Wanted;
        if (!isNewRun)
            return;

        _position = 0;
        _framesToWait = (int)(_order.Delay * SoundMixer.SampleRate);
        _left = _order.Left;
        _right = _order.Right;

        // A loop begins with its own end still ringing, which would click.
        _fade = _order.IsHeld || _order.IsLooping ? 0 : 1;
        _presence = _order.Clip!.Samples.IsEmpty ? 0 : 1;
    }

    public void Mix(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            int frames = Math.Min(PieceLength, stereo.Length / 2);
            MixPiece(stereo[..(frames * 2)], frames);
            stereo = stereo[(frames * 2)..];
        }
    }

    public void Skip(int frames)
    {
        // Only a fade needs small pieces.
        int pieceLength = _fade >= 1 && !_order.IsHeld ? frames : PieceLength;
        for (; frames > 0; frames -= pieceLength)
            MixPiece([], Math.Min(pieceLength, frames));
    }

    /// <summary>Moves on by some frames and adds them to a block, unless that is empty.</summary>
    private void MixPiece(Span<float> into, int frames)
    {
        if (IsSilent || (_order.IsHeld && _fade <= 0))
            return;

        if (_framesToWait > 0)
        {
            _framesToWait -= frames;
            return;
        }

        float fade = Math.Clamp(_fade + (_order.IsHeld ? -FadePerPiece : FadePerPiece), 0, 1);
        float left = _left + (_order.Left - _left) * GainChangePerPiece;
        float right = _right + (_order.Right - _right) * GainChangePerPiece;

        ReadOnlySpan<short> samples = _order.Clip!.Samples;
        float presence = samples.IsEmpty ? 0 : MathF.Min(1, _presence + FadePerPiece);
        if (!samples.IsEmpty && !into.IsEmpty && _left + _right + left + right > 1e-5f)
        {
            float start = _fade * _presence;
            float end = fade * presence;
            Add(into, samples, _left * start, _right * start, left * end, right * end);
        }

        _position += frames * (double)_order.Pitch;
        WrapOrEnd();

        _left = left;
        _right = right;
        _fade = fade;
        _presence = presence;
    }

    private void Add(Span<float> into, ReadOnlySpan<short> samples, float left, float right, float leftEnd, float rightEnd)
    {
        const float Unit = SoundMixer.Gain / short.MaxValue;
        SoundClip clip = _order.Clip!;
        int length = clip.FrameCount;
        int channels = clip.Channels;
        int other = channels - 1;
        double position = _position;

        int frames = into.Length / 2;
        left *= Unit;
        right *= Unit;
        float leftStep = (leftEnd * Unit - left) / frames;
        float rightStep = (rightEnd * Unit - right) / frames;

        for (int i = 0; i < into.Length; i += 2)
        {
            if (position >= length)
            {
                if (!_order.IsLooping)
                    return;
                position %= length;
            }

            int index = (int)position;
            int next = index + 1 < length ? index + 1 : _order.IsLooping ? 0 : index;
            float part = (float)(position - index);
            index *= channels;
            next *= channels;
            into[i] += left * (samples[index] + (samples[next] - samples[index]) * part);
            into[i + 1] += right * (samples[index + other] + (samples[next + other] - samples[index + other]) * part);

            left += leftStep;
            right += rightStep;
            position += _order.Pitch;
        }
    }

    private void WrapOrEnd()
    {
        int length = _order.Clip!.FrameCount;
        if (_position < length)
            return;

        if (_order.IsLooping && length > 0)
            _position %= length;
        else
            _endedRun = _order.Run;
    }
}
