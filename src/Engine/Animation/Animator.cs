namespace Ironwake.Engine.Animation;

/// <summary>
/// Plays clips on its object after routines and before late frame calls. The first clip of each layer plays by
/// itself; deactivating the object goes back to its beginning.
/// </summary>
public sealed class Animator : SceneComponent
{
    /// <summary>Stands for whichever layer knows the state.</summary>
    public const int AnyLayer = -1;

    private readonly List<AnimatorLayer> _layers = [];
    private readonly Dictionary<string, float> _numbers = [];
    private readonly Dictionary<string, string> _triggeredStates = [];
    private readonly HashSet<string> _triggers = [];

    public Animator() { }

    public Animator(params ReadOnlySpan<AnimationClip> clips)
    {
        foreach (AnimationClip clip in clips)
            AddClip(clip);
    }

    /// <summary>Multiplies the speed of all clips. Negative ones play backwards, 0 holds the pose.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            Wake();
        }
    } = 1;

    /// <summary>Whether it runs on real time, also while the game is paused.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>The state that the first layer plays.</summary>
    public string? State => _layers.Count > 0 ? _layers[0].Current?.Name : null;

    /// <summary>Where the first layer's clip stands, from 0 to 1.</summary>
    public float NormalisedTime
    {
        get => GetNormalisedTime(0);
        set
        {
            if (State is { } state)
                Play(state, 0, value);
        }
    }

    /// <summary>Whether the <see cref="AnimationSystem"/> holds the animator.</summary>
    internal bool IsListed { get; set; }

    /// <summary>True while every layer holds a pose that it has written. The animator costs nothing until its next order.</summary>
    internal bool IsStill
    {
        get
        {
            foreach (AnimatorLayer layer in _layers)
            {
                if (!layer.IsStill(SpeedOf(layer)))
                    return false;
            }

            return _triggers.Count == 0;
        }
    }

    /// <summary>Adds a clip, or replaces the one of the same name.</summary>
    public void AddClip(AnimationClip clip, int layer = 0)
    {
        while (_layers.Count <= layer)
            _layers.Add(new AnimatorLayer());
        _layers[layer].Add(clip);
        Wake();
    }

    /// <summary>Lets a trigger start a state.</summary>
    public void AddTrigger(string trigger, string state) => _triggeredStates[trigger] = state;

    public bool HasState(string state, int layer = AnyLayer) => FindLayer(state, layer) is not null;

    /// <summary>Plays a state from a normalised time. Without such a state it only warns.</summary>
    public void Play(string state, int layer = AnyLayer, float normalisedTime = 0)
    {
        Wake();
        if (FindLayer(state, layer) is { } found)
            found.Play(found.Find(state)!, normalisedTime);
        else
            Log.Warning($"{this} has no state \"{state}\".");
    }

    /// <summary>The length of a clip in seconds at speed 1, or 0 without such a clip.</summary>
    public float GetClipLength(string state) => FindLayer(state, AnyLayer)?.Find(state)!.Length ?? 0;

    public float GetNormalisedTime(int layer) => layer < _layers.Count ? _layers[layer].Time : 0;

    /// <summary>Sets a number that clips may take their speed from.</summary>
    public void SetNumber(string name, float value)
    {
        _numbers[name] = value;
        Wake();
    }

    /// <summary>Starts the trigger's state in the next frame in which the animator runs.</summary>
    public void SetTrigger(string trigger)
    {
        _triggers.Add(trigger);
        Wake();
    }

    /// <summary>Goes back to the beginning of the first clip of each layer.</summary>
    public void Rewind()
    {
        foreach (AnimatorLayer layer in _layers)
            layer.Rewind();
        Wake();
    }

    /// <summary>Advances by so many seconds and writes the pose at once; by 0 it only writes the pose.</summary>
    public void Evaluate(float seconds)
    {
        PullTriggers();
        for (int i = 0; i < _layers.Count; i++)
            _layers[i].Advance(seconds * SpeedOf(_layers[i]));
        Wake();
    }

    internal override void JoinSystem(GameHost host) => Wake();

    protected internal override void OnDisabled()
    {
        if (!SceneObject.IsActiveInHierarchy)
            Rewind();
    }

    private float SpeedOf(AnimatorLayer layer) =>
        layer.Current?.SpeedParameter is { } parameter ? Speed * _numbers.GetValueOrDefault(parameter, 1) : Speed;

    private void Wake()
    {
        if (IsRunning)
            GameHost.Current.Animation.Add(this);
    }

    private void PullTriggers()
    {
        if (_triggers.Count == 0)
            return;

        foreach (string trigger in _triggers)
        {
            if (_triggeredStates.TryGetValue(trigger, out string? state))
                Play(state);
            else
                Log.Warning($"{this} has no trigger \"{trigger}\".");
        }

        _triggers.Clear();
    }

    private AnimatorLayer? FindLayer(string state, int layer)
    {
        for (int i = 0; i < _layers.Count; i++)
        {
            if ((layer == AnyLayer || layer == i) && _layers[i].Find(state) is not null)
                return _layers[i];
        }

        return null;
    }
}
