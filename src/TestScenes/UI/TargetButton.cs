using Ironwake.Engine.Interface;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.UI;

/// <summary>A thing in the world that a click makes the target.</summary>
internal sealed class TargetButton : SceneComponent, IPointerClick
{
    private TargetIndicatorController _targetIndicator = null!;

    public void Initialise(TargetIndicatorController targetIndicator) => _targetIndicator = targetIndicator;

    public void OnPointerClick(PointerEvent pointer) => _targetIndicator.Show(Transform.Position2D);
}
