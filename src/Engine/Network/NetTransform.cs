using System.Numerics;

namespace Ironwake.Engine.Network;

/// <summary>Makes its object follow the host's on the guests, smoothly and about 100 ms behind.</summary>
public sealed class NetTransform : NetComponent
{
    private const int MaxNumOfSamples = 16;

    private readonly List<(int Tick, NetPose Pose)> _samples = [];

    public bool SyncY { get; set; } = true;

    public bool SyncRotation { get; set; } = true;

    protected internal override void RegisterNetwork(NetRegistry registry) => registry.Poll(ReadPose, AddSample);

    protected internal override void OnNetworkSpawn()
    {
        _samples.Clear();
        IsResting = true;
    }

    /// <summary>After the physics steps, so the host's pose wins over whatever a body did.</summary>
    protected internal override void OnFrame()
    {
        if (Object.Objects is not { IsServer: false } objects || _samples.Count == 0)
        {
            IsResting = true;
            return;
        }

        double now = objects.Session.Playback.Now;
        while (_samples.Count > 1 && _samples[1].Tick <= now)
            _samples.RemoveAt(0);

        (int fromTick, NetPose from) = _samples[0];
        (int toTick, NetPose to) = _samples[Math.Min(1, _samples.Count - 1)];
        Show(from, to, toTick == fromTick ? 0 : (float)Math.Max(0, (now - fromTick) / (toTick - fromTick)));
    }

    private NetPose ReadPose()
    {
        Vector2 position = Transform.Position2D;
        return NetPose.Of(SyncY ? position : position with { Y = 0 }, SyncRotation ? Transform.Rotation : default);
    }

    private void AddSample(NetPose pose)
    {
        int tick = Object.Objects!.Session.Playback.LatestTick + 1;
        bool isFirst = _samples.Count == 0;
        if (!isFirst && _samples[^1].Tick == tick)
            _samples.RemoveAt(_samples.Count - 1);

        // Nothing is sent while a thing stands still, so it stood until the tick before.
        if (_samples.Count > 0 && _samples[^1].Tick < tick - 1)
            _samples.Add((tick - 1, _samples[^1].Pose));
        _samples.Add((tick, pose));
        _samples.RemoveRange(0, Math.Max(0, _samples.Count - MaxNumOfSamples));

        IsResting = false;
        if (isFirst || !IsRunning)
        {
            _samples.RemoveRange(0, _samples.Count - 1);
            Show(pose, pose, share: 0);
        }
    }

    private void Show(NetPose from, NetPose to, float share)
    {
        Vector2 wanted = Vector2.Lerp(from.Position, to.Position, share);
        Transform.Position2D = SyncY ? wanted : wanted with { Y = Transform.Position2D.Y };
        if (!SyncRotation)
            return;

        (Rotation start, Rotation end) = (from.Rotation, to.Rotation);
        Transform.Rotation = start.IsMirrored == end.IsMirrored
            ? start with { Angle = start.Angle + share * Rotation.ShortestTurn(start.Angle, end.Angle) }
            : start;
    }
}
