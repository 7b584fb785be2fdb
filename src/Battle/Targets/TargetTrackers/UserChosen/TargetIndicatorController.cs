using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>The marker in the world where the player's chosen target is.</summary>
public sealed class TargetIndicatorController : SceneComponent
{
    public const string ANIMATION_STATE = "TargetIndicator";

    private Animator _animation = null!;

    public void Initialise() => _animation = SceneObject.GetRequiredComponent<Animator>();

    /// <summary>Marks a place in the world.</summary>
    public void Show(Vector2 position)
    {
        Transform.Position = new Vector3(position, 0);
        SceneObject.IsActive = true;
        _animation.Play(ANIMATION_STATE, 0, 0);
    }

    public void Hide() => SceneObject.IsActive = false;
}
