using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Content.Layouts.Seascape;

/// <summary>A gull that circles about a place, beats its wings for a while and glides.</summary>
internal sealed class GullFlight(Vector2 home, float phase) : SceneComponent
{
    private const float Size = 0.34f;

    protected override void OnFrame()
    {
        float time = GameHost.Current.Clock.Time + phase;
        float angle = time * 0.35f;
        Transform.Position2D = home + new Vector2(MathF.Cos(angle) * 3.2f, MathF.Sin(angle * 2) * 0.5f);
        float beat = MathF.Sin(time * 0.9f) > 0.2f ? MathF.Sin(time * 11) : 0.25f;
        Transform.LocalScale = new Vector3(Size, Size * (0.55f + 0.45f * beat), 1);
        Transform.LocalRotation = new Rotation(-8 * MathF.Sin(angle));
    }
}
