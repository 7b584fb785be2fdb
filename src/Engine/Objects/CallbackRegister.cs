namespace Ironwake.Engine;

/// <summary>The running components by callback, in the order in which they began to run.</summary>
/// <param name="isDrawn">If not, nobody gets show calls.</param>
internal sealed class CallbackRegister(bool isDrawn)
{
    private readonly CallbackList _firstFrame = new(Callback.FirstFrame);
    private readonly CallbackList _step = new(Callback.Step);
    private readonly CallbackList _frame = new(Callback.Frame);
    private readonly CallbackList _lateFrame = new(Callback.LateFrame);
    private readonly CallbackList _show = new(Callback.Show);
    private readonly CallbackList _applicationPause = new(Callback.ApplicationPause);

    public void Add(SceneComponent component)
    {
        if (!component.Traits.Has(Callback.FirstFrame))
            component.HadFirstFrame = true;
        if (!component.HadFirstFrame)
            _firstFrame.Add(component);

        _applicationPause.Add(component);
        if (!component.IsResting)
            Wake(component);
    }

    public void Remove(SceneComponent component)
    {
        _firstFrame.Remove(component);
        _applicationPause.Remove(component);
        Rest(component);
    }

    /// <summary>Begins the calls that come again and again.</summary>
    public void Wake(SceneComponent component)
    {
        _step.Add(component);
        _frame.Add(component);
        _lateFrame.Add(component);
        if (isDrawn)
            _show.Add(component);
    }

    public void Rest(SceneComponent component)
    {
        _step.Remove(component);
        _frame.Remove(component);
        _lateFrame.Remove(component);
        _show.Remove(component);
    }

    /// <summary>Gives their first-frame call to those that still wait for it and were there when the pass began.</summary>
    public void RunFirstFrames() => _firstFrame.RunOnce();

    public void RunSteps() => _step.Run();

    public void RunFrames() => _frame.Run();

    public void RunLateFrames() => _lateFrame.Run();

    public void RunShows() => _show.Run();

    public void RunApplicationPause() => _applicationPause.Run();
}
