namespace Ironwake.Engine.Animation;

/// <summary>The clips of one layer of an <see cref="Animator"/>, of which one plays at a time.</summary>
internal sealed class AnimatorLayer
{
    private readonly List<AnimationClip> _clips = [];
    private AnimationClip? _current;
    private bool _isStart = true;
    private int _plays;

    public AnimationClip? Current => _current;

    public float Time { get; private set; }

    /// <summary>True when going on in this direction changes nothing.</summary>
    public bool IsStill(float speed) =>
        _current is null || !_isStart && (speed == 0 || !_current.IsLooping && Time == (speed > 0 ? 1 : 0));

    /// <summary>Adds a clip or puts it in the place of the one with its name.</summary>
    public void Add(AnimationClip clip)
    {
        int place = _clips.FindIndex(known => known.Name == clip.Name);
        if (place < 0)
            _clips.Add(clip);
        else
            _clips[place] = clip;

        if (_current is null || _current.Name == clip.Name)
            _current = clip;
    }

    public AnimationClip? Find(string name)
    {
        for (int i = 0; i < _clips.Count; i++)
        {
            if (_clips[i].Name == name)
                return _clips[i];
        }

        return null;
    }

    public void Play(AnimationClip clip, float time)
    {
        _current = clip;
        Time = Wrap(clip, time);
        _isStart = true;
        _plays++;
    }

    /// <summary>Goes back to the beginning of the first clip.</summary>
    public void Rewind()
    {
        if (_clips.Count > 0)
            Play(_clips[0], 0);
    }

    /// <param name="seconds">Time to advance, at the clip's own speed; it may be negative.</param>
    public void Advance(float seconds)
    {
        if (_current is not { } clip)
            return;

        float from = Time;
        float to = from + (clip.Length > 0 ? seconds / clip.Length : MathF.Sign(seconds));
        bool isStart = _isStart;
        int plays = _plays;
        _isStart = false;
        Time = Wrap(clip, to);
        clip.Pose(Time);

        // A mark may play something else, which ends this play.
        if (!clip.IsLooping || to is >= 0 and < 1)
        {
            clip.PassMarks(from, Time, isStart);
        }
        else
        {
            clip.PassMarks(from, to < 0 ? 0 : 1, isStart);
            if (plays == _plays)
                clip.PassMarks(to < 0 ? 1 : 0, Time, isStart: true);
        }

        if (plays == _plays && to >= 1 && !clip.IsLooping && clip.Next is { } next)
            Play(Find(next) ?? throw new InvalidOperationException($"\"{clip.Name}\" is followed by \"{next}\", which is missing."), 0);
    }

    private static float Wrap(AnimationClip clip, float time) =>
        clip.IsLooping && time is < 0 or >= 1 ? time - MathF.Floor(time) : Math.Clamp(time, 0, 1);
}
