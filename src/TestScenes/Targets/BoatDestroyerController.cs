using Ironwake.Buildables.Units.Ships;
using Ironwake.Engine.Physics;

namespace Ironwake.Scenes.Test.Targets;

/// <summary>Destroys a boat in the midst of its contact, and goes on hitting it when it is dead.</summary>
internal sealed class BoatDestroyerController : SceneComponent
{
    private AttackBoatController? _ship;

    protected override void OnContactEnter(Shape other)
    {
        _ship = other.GetComponent<AttackBoatController>();
        Hit();
    }

    protected override void OnStep() => Hit();

    private void Hit() => _ship?.TakeDamage(_ship.MaxHealth, damageSource: null);
}
