using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.Test.Small;

/// <summary>Moves its object from the origin along a straight line, to see what particles make of the speed.</summary>
internal sealed class ParticleSpeedTest : SceneComponent
{
    private float _elapsedInS;

    /// <summary>In metres a second.</summary>
    public Vector2 Speed { get; init; } = new(10000, 0);

    protected override void OnStep()
    {
        Transform.Position2D = _elapsedInS * Speed;
        _elapsedInS += TimeIW.Instance.DeltaTime;
    }
}
