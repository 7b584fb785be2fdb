using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI;

/// <summary>Tells double clicks from single ones. The first click of a double click counts as a single one.</summary>
public sealed class ClickHandler(float doubleClickThresholdInS)
{
    private float _lastClickTime = float.MinValue;

    public event EventHandler? SingleClick;

    public event EventHandler? DoubleClick;

    /// <param name="timeSinceGameStartInS">Real time, so that clicks in a paused or fast battle are told apart too.</param>
    public void OnClick(float timeSinceGameStartInS)
    {
        if (timeSinceGameStartInS - _lastClickTime <= doubleClickThresholdInS)
        {
            DoubleClick?.Invoke(this, EventArgs.Empty);
            _lastClickTime = float.MinValue;
        }
        else
        {
            SingleClick?.Invoke(this, EventArgs.Empty);
            _lastClickTime = timeSinceGameStartInS;
        }
    }
}

/// <summary>Hands the clicks on its object to a <see cref="ClickHandler"/>.</summary>
public sealed class ClickHandlerWrapper : SceneComponent, IPointerClick
{
    private ClickHandler? _clickHandler;

    /// <summary>The object's one handler. Only the first call decides the threshold.</summary>
    public ClickHandler GetClickHandler(float doubleClickThresholdInS) =>
        _clickHandler ??= new ClickHandler(doubleClickThresholdInS);

    public void OnPointerClick(PointerEvent pointer) =>
        _clickHandler?.OnClick(TimeIW.Instance.UnscaledTimeSinceGameStartInS);
}

/// <summary>Hands the clicks on one part of a cruiser to the cruiser's own <see cref="ClickHandler"/>.</summary>
public sealed class ChainCruiserClickForwarder : SceneComponent, IPointerClick
{
    private ClickHandler? _clickHandler;

    public void Initialise(ClickHandler clickHandler) => _clickHandler = clickHandler;

    public void OnPointerClick(PointerEvent pointer) =>
        _clickHandler?.OnClick(TimeIW.Instance.UnscaledTimeSinceGameStartInS);
}

/// <summary>Something that announces clicks on itself.</summary>
public interface IClickableEmitter
{
    event EventHandler? Clicked;
}
