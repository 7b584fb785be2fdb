namespace Ironwake.UI.Common.Click;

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
