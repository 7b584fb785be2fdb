using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Effects;

/// <summary>The cooling flap of a laser's barrel, worked by hand.</summary>
internal sealed class LascannonFlapAnimationTestGod : SceneComponent
{
    public required LaserFlapController Flap { get; init; }

    public void OpenFlap() => Flap.OpenFlap();

    public void CloseFlap() => Flap.CloseFlap();
}
