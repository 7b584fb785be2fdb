using System.Numerics;

namespace Ironwake.Engine.Animation;

/// <summary>
/// A change of a value over some time, slower towards its end, after which it is forgotten. It also runs on inactive
/// objects, ends for good when its object is destroyed, and does nothing when the object has gone before it starts.
/// </summary>
public sealed class Tween
{
    private readonly IDestroyable _owner;
    private readonly float _duration;
    private readonly Action<float> _apply;
    private TimeBase _timeBase;
    private Action? _completed;
    private float _time;

    private Tween(IDestroyable owner, float duration, Action<float> apply)
    {
        _owner = owner;
        _duration = duration;
        _apply = apply;
        IsRunning = owner.Exists();
        if (IsRunning)
            GameHost.Current.Animation.Add(this);
    }

    /// <summary>True until the tween has reached its end, was cancelled or lost its object.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Hands values between two numbers to <paramref name="apply"/>, the first one in the coming frame.</summary>
    /// <param name="owner">The tween ends with it.</param>
    public static Tween Value(IDestroyable owner, float from, float to, float duration, Action<float> apply) =>
        new(owner, duration, share => apply(float.Lerp(from, to, share)));

    /// <summary>Scales an object from its present size.</summary>
    public static Tween Scale(SceneObject target, Vector2 to, float duration)
    {
        Transform transform = target.Transform;
        Vector3 from = transform.LocalScale;
        return new Tween(target, duration, share => transform.LocalScale = Vector3.Lerp(from, new Vector3(to, from.Z), share));
    }

    /// <summary>Lets the tween run on while the game is paused, as the interface needs it.</summary>
    public Tween InRealTime()
    {
        _timeBase = TimeBase.Real;
        return this;
    }

    /// <summary>Calls <paramref name="action"/> when the end is reached, not when the tween is cancelled.</summary>
    public Tween Then(Action action)
    {
        _completed += action;
        return this;
    }

    /// <summary>Stops where the value is now.</summary>
    public void Cancel() => IsRunning = false;

    internal void Advance(Clock clock)
    {
        if (!_owner.Exists())
            IsRunning = false;
        if (!IsRunning)
            return;

        _time += _timeBase == TimeBase.Real ? clock.UnscaledDeltaTime : clock.DeltaTime;
        bool isDone = _time >= _duration;
        try
        {
            _apply(isDone ? 1 : Easing.Out.Apply(_time / _duration));
            if (!isDone)
                return;
            IsRunning = false;
            _completed?.Invoke();
        }
        catch (Exception exception)
        {
            IsRunning = false;
            Log.Exception(exception, $"Tween of {_owner}");
        }
    }
}
