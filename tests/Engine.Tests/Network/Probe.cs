using System.Numerics;
using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

/// <summary>A network component with one of everything, which writes down what it hears.</summary>
public sealed class Probe(List<string> heard) : NetComponent
{
    public NetVar<int> Stored { get; } = new() { Value = 5 };

    public float Health { get; set; }

    public NetCall<Shot> Fire { get; private set; } = null!;

    public NetCall Cheer { get; private set; } = null!;

    public NetCall<(int, string)> Order { get; private set; } = null!;

    public NetCall Knock { get; private set; } = null!;

    protected internal override void RegisterNetwork(NetRegistry registry)
    {
        registry.Add(Stored);
        registry.Poll(() => Health, health => Health = health);
        Stored.Changed += (before, now) => Hear($"stored {before} to {now}");
        Fire = registry.ToGuests<Shot>(shot => Hear(
            $"fire {shot.Day} {shot.Aim.Y} {shot.Note ?? "-"} {shot.Figures?.Sum()} {shot.Turn?.Angle} at {Health}"));
        Cheer = registry.ToAll(() => Hear($"cheer"));
        Order = registry.ToHost<(int, string)>((order, sender) => Hear($"order {order} from {sender}"));
        Knock = registry.ToHost(sender => Hear($"knock from {sender}"));
    }

    protected internal override void OnNetworkSpawn() => Hear($"spawn {Stored.Value}");

    protected internal override void OnNetworkDespawn() => Hear($"despawn");

    private void Hear(FormattableString what) => heard.Add(FormattableString.Invariant($"{Object.SceneObject.Name} {what}"));

    public readonly record struct Shot(DayOfWeek Day, Vector2 Aim, string? Note = null, long[]? Figures = null, Rotation? Turn = null);
}
