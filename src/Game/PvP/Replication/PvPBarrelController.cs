using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Replication;

/// <summary>Turns and flashes a barrel on the guest.</summary>
public sealed class PvPBarrelController(BarrelController barrel) : NetComponent
{
    private const float UnnoticedTurnInDegrees = 0.05f;

    private NetVar<int> _angle = null!;

    protected override void OnCreated() => IsResting = true;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        // Whole degrees, so that a barrel that hardly turns costs nothing.
        _angle = registry.Poll(() => (int)MathF.Round(Rotation.ShortestTurn(0, Transform.LocalRotation.Angle)), _ => IsResting = false);
        registry.Poll(() => (byte)barrel.NumOfFlashes).Changed += (_, _) => barrel.Flash();
    }

    protected override void OnFrame()
    {
        Rotation shown = Transform.LocalRotation;
        float turn = IsGuest ? Rotation.ShortestTurn(shown.Angle, _angle.Value) : 0;
        Transform.LocalRotation = shown with { Angle = shown.Angle + turn * Smoothing.Share };
        IsResting = MathF.Abs(turn) < UnnoticedTurnInDegrees;
    }
}
