using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Common.Click;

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
