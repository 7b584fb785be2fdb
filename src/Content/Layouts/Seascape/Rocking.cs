using Ironwake.Engine;

namespace Ironwake.Content.Layouts.Seascape;

/// <summary>Turns its object a little to and fro: a hull on the swell, a barrel that seeks its target.</summary>
internal sealed class Rocking(float degrees, float periodInS, float phase = 0) : SceneComponent
{
    private Rotation _rest;

    protected override void OnCreated() => _rest = Transform.LocalRotation;

    protected override void OnFrame()
    {
        float turn = MathF.Sin((GameHost.Current.Clock.Time / periodInS + phase) * MathF.Tau);
        Transform.LocalRotation = _rest with { Angle = _rest.Angle + degrees * turn };
    }
}
