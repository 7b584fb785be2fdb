using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>A wreck that takes in water at the stern, until it lies on the ground with the bow in the air.</summary>
internal sealed class Settling : SceneComponent
{
    private const float TimeInS = 12;
    private const float DepthInM = 3.2f;
    private const float TiltInDegrees = 13;

    private float _timeInS;

    protected override void OnEnabled() => _timeInS = 0;

    protected override void OnFrame()
    {
        if (_timeInS >= TimeInS)
            return;

        _timeInS += GameHost.Current.Clock.DeltaTime;
        float progress = Easing.InOut.Apply(Math.Min(_timeInS / TimeInS, 1));
        Transform.LocalPosition = new Vector3(0, -DepthInM * progress, 0);
        Transform.LocalRotation = new Rotation(TiltInDegrees * progress);
    }
}
