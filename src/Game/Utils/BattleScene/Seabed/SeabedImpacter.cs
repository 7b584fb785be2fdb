using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Utils.BattleScene.Seabed;

/// <summary>The sea floor: it tells what sinks that it has arrived.</summary>
public sealed class SeabedImpacter : SceneComponent
{
    protected override void OnContactEnter(Shape other)
    {
        ISeabedImpactable? impactable = other.GetComponent<ISeabedImpactable>()
            ?? other.GetComponent<ITargetProxy>()?.Target as ISeabedImpactable;
        impactable?.OnHitSeabed();
    }
}
