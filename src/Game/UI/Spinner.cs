using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI;

/// <summary>Turns clockwise while the player waits.</summary>
public sealed class Spinner : SceneComponent
{
    /// <summary>Degrees a second.</summary>
    public float Speed { get; init; } = 5;

    protected override void OnShow() => Transform.Rotate(-Speed * TimeIW.Instance.DeltaTime);
}
