namespace Ironwake.Engine;

/// <summary>The game's time. It only moves when the host advances; nothing reads the machine's clock.</summary>
public sealed class Clock
{
    /// <summary>The length of a frame in seconds. The loop is locked to this rate: camera input is written for it.</summary>
    public const float FrameLength = 1 / 60f;

    /// <summary>The length of a physics step at time scale 1, and the real time from one step to the next.</summary>
    public const float DefaultStepLength = 0.02f;

    // Steps that a frame may run at most, so that a catching-up loop can't grow without end.
    private const int MaxStepsAFrame = 4;

    private double _gameTime;
    private double _realTime;
    private double _stepDebt;
    private float _runningStepLength;

    /// <summary>How fast game time runs. Whoever changes it gives a reason.</summary>
    public TimeScale TimeScale { get; } = new();

    /// <summary>Game time since start: it runs with the time scale and stands still at 0.</summary>
    public float Time => (float)_gameTime;

    /// <summary>Real time since start, whatever the time scale is.</summary>
    public float RealTime => (float)_realTime;

    /// <summary>The real length of the current frame.</summary>
    public float UnscaledDeltaTime { get; private set; }

    /// <summary>The step's length inside a physics step, the frame's length in game time elsewhere.</summary>
    public float DeltaTime => IsInStep ? _runningStepLength : UnscaledDeltaTime * TimeScale.Value;

    /// <summary>The length of a physics step at the time scale in force.</summary>
    public float StepLength => DefaultStepLength * TimeScale.Value;

    public bool IsInStep { get; private set; }

    /// <summary>Frames since start; the first is 1.</summary>
    public int FrameCount { get; private set; }

    /// <summary>Physics steps since start; the first is 1.</summary>
    public int StepCount { get; private set; }

    internal double Seconds(TimeBase timeBase) => timeBase == TimeBase.Game ? _gameTime : _realTime;

    internal void BeginFrame()
    {
        FrameCount++;
        UnscaledDeltaTime = FrameLength;
        _realTime += FrameLength;
        _gameTime += FrameLength * TimeScale.Value;
        _stepDebt = Math.Min(_stepDebt + FrameLength, MaxStepsAFrame * DefaultStepLength);
    }

    /// <summary>Begins the next physics step of this frame, if one is due. At time scale 0 there are none.</summary>
    internal bool TryBeginStep()
    {
        // A frame is no whole number of steps; without the margin, rounding would drop one now and then.
        const double Margin = 1e-9;
        if (_stepDebt + Margin < DefaultStepLength)
            return false;

        _stepDebt -= DefaultStepLength;
        _runningStepLength = StepLength;
        IsInStep = _runningStepLength > 0;
        if (IsInStep)
            StepCount++;
        return IsInStep;
    }

    internal void EndStep() => IsInStep = false;

    /// <summary>Counts real time that passed without frames, for example while the machine slept.</summary>
    public void SkipRealTime(double seconds) => _realTime += seconds;
}
