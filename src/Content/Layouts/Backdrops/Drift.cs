using Ironwake.Engine;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Moves its object sideways for ever: beyond the limit it comes in again from the other side.</summary>
internal sealed class Drift(float speedInMPerS, float limitInM) : SceneComponent
{
    protected override void OnFrame()
    {
        float x = Transform.LocalPosition.X + speedInMPerS * GameHost.Current.Clock.DeltaTime;
        if (x > limitInM)
            x -= 2 * limitInM;
        else if (x < -limitInM)
            x += 2 * limitInM;
        Transform.LocalPosition = Transform.LocalPosition with { X = x };
    }
}
