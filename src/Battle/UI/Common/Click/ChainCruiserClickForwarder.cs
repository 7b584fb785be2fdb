using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Common.Click;

/// <summary>Hands the clicks on one part of a cruiser to the cruiser's own <see cref="ClickHandler"/>.</summary>
public sealed class ChainCruiserClickForwarder : SceneComponent, IPointerClick
{
    private ClickHandler? _clickHandler;

    public void Initialise(ClickHandler clickHandler) => _clickHandler = clickHandler;

    public void OnPointerClick(PointerEvent pointer) =>
        _clickHandler?.OnClick(TimeIW.Instance.UnscaledTimeSinceGameStartInS);
}
