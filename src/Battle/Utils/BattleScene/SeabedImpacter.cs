using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils.Factories;

namespace Ironwake.Utils.BattleScene;

/// <summary>Something that can sink to the sea floor, such as an aircraft that was shot down.</summary>
public interface ISeabedImpactable
{
    void OnHitSeabed();
}

/// <summary>The sea floor: it tells what sinks that it has arrived.</summary>
public sealed class SeabedImpacter : SceneComponent
{
    protected override void OnContactEnter(Shape other)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        ISeabedImpactable? impactable = other.GetComponent<ISeabedImpactable>()
            ?? other.GetComponent<ITargetProxy>()?.Target as ISeabedImpactable;
        impactable?.OnHitSeabed();
    }
}
