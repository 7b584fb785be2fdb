using System.Numerics;

namespace Ironwake.Engine.Network;

/// <summary>Makes its object follow the host's on the guests, smoothly and about 100 ms behind.</summary>
public sealed class NetTransform : NetComponent
{
    private const int MaxNumOfSamples = 16;
    private const float LargestScale = 1000;

    private readonly List<(int Tick, NetPose Pose)> _samples = [];
    private NetCall? _teleport;

    public bool SyncX { get; set; } = true;

    public bool SyncY { get; set; } = true;

    public bool SyncRotation { get; set; } = true;

    /// <summary>The scale is never smoothed.</summary>
    public bool SyncScale { get; set; }

    /// <summary>Whether the pose is the one below the parent, so that it costs nothing while only that moves.</summary>
    public bool InLocalSpace { get; set; }

    public bool Interpolate { get; set; } = true;

    private Vector2 Position
    {
        get => InLocalSpace ? Transform.LocalPosition.AsVector2() : Transform.Position2D;
        set
        {
            if (InLocalSpace)
                Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
            else
                Transform.Position2D = value;
        }
    }

    private Rotation Rotation
    {
        get => InLocalSpace ? Transform.LocalRotation : Transform.Rotation;
        set
        {
            if (InLocalSpace)
                Transform.LocalRotation = value;
            else
                Transform.Rotation = value;
        }
    }

    /// <summary>Puts the object somewhere else on every device, without the way there.</summary>
    public void Teleport(Vector2 position, Rotation rotation, Vector3 scale)
    {
        (Position, Rotation, Transform.LocalScale) = (position, rotation, scale);
        if (IsHost)
            _teleport!.Send();
    }

    protected internal override void RegisterNetwork(NetRegistry registry)
    {
        registry.Poll(ReadPose, AddSample);
        registry.Poll(() => SyncScale ? Transform.LocalScale.AsVector2() : (Vector2?)null, ShowScale);
        _teleport = registry.ToGuests(SkipToNewest);
    }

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
        Vector2 position = SyncX || SyncY ? Position : default;
        return NetPose.Of(new Vector2(SyncX ? position.X : 0, SyncY ? position.Y : 0), SyncRotation ? Rotation : default);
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
        if (isFirst || !Interpolate || !IsRunning)
            SkipToNewest();
    }

    private void SkipToNewest()
    {
        if (_samples.Count == 0)
            return;
        _samples.RemoveRange(0, _samples.Count - 1);
        Show(_samples[0].Pose, _samples[0].Pose, share: 0);
    }

    private void Show(NetPose from, NetPose to, float share)
    {
        if (SyncX || SyncY)
        {
            (Vector2 wanted, Vector2 present) = (Vector2.Lerp(from.Position, to.Position, share), Position);
            Position = new Vector2(SyncX ? wanted.X : present.X, SyncY ? wanted.Y : present.Y);
        }

        if (!SyncRotation)
            return;

        (Rotation start, Rotation end) = (from.Rotation, to.Rotation);
        Rotation = start.IsMirrored == end.IsMirrored
            ? start with { Angle = start.Angle + share * Rotation.ShortestTurn(start.Angle, end.Angle) }
            : start;
    }

    private void ShowScale(Vector2? scale)
    {
        if (scale is { } given && SyncScale)
            Transform.LocalScale = new Vector3(Vector2.Clamp(given, new Vector2(-LargestScale), new Vector2(LargestScale)), Transform.LocalScale.Z);
    }
}
