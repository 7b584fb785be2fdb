using System.Numerics;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Where the camera should stand and how much it should see.</summary>
/// <param name="position">In the world; z is the camera's own.</param>
/// <param name="orthographicSize">Half the height of the view, in metres.</param>
public sealed class CameraTarget(Vector3 position, float orthographicSize) : IEquatable<CameraTarget>
{
    private const float SMALLEST_SQUARED_DISTANCE = 9.9999994e-11f;
    private const float SMALLEST_SHARE_OF_SIZE = 1e-6f;

    public Vector3 Position { get; } = position;

    public float OrthographicSize { get; } = orthographicSize;

    /// <summary>Equal are two targets that look the same, whatever rounding did to them.</summary>
    public bool Equals(CameraTarget? other) =>
        other is not null
        && Vector3.DistanceSquared(Position, other.Position) < SMALLEST_SQUARED_DISTANCE
        && AreAlike(OrthographicSize, other.OrthographicSize);

    public override bool Equals(object? obj) => Equals(obj as CameraTarget);

    public override int GetHashCode() => this.GetHashCode(Position, OrthographicSize);

    public override string ToString() => $"CameraTarget: {Position}  Orthographic size: {OrthographicSize}";

    private static bool AreAlike(float one, float other) =>
        MathF.Abs(one - other) < MathF.Max(SMALLEST_SHARE_OF_SIZE * MathF.Max(MathF.Abs(one), MathF.Abs(other)), float.Epsilon * 8);
}

/// <summary>Watches whether the camera shows a target, which may itself change.</summary>
public sealed class CameraTargetTracker
{
    private readonly ICamera _camera;
    private readonly Func<CameraTarget> _getTarget;
    private readonly CameraTargetEqualityCalculator _equalityCalculator;
    private readonly SettableBroadcastingProperty<bool> _isOnTarget;

    public CameraTargetTracker(
        ICamera camera, Func<CameraTarget> getTarget, CameraTargetEqualityCalculator equalityCalculator)
    {
        _camera = camera;
        _getTarget = getTarget;
        _equalityCalculator = equalityCalculator;
        _isOnTarget = new SettableBroadcastingProperty<bool>(FindIsOnTarget());
        IsOnTarget = new BroadcastingProperty<bool>(_isOnTarget);
        _camera.PositionChanged += OnCameraChanged;
        _camera.OrthographicSizeChanged += OnCameraChanged;
    }

    public IBroadcastingProperty<bool> IsOnTarget { get; }

    private void OnCameraChanged(object? sender, EventArgs e) => _isOnTarget.Value = FindIsOnTarget();

    private bool FindIsOnTarget() => _equalityCalculator.IsOnTarget(_getTarget(), _camera);
}

/// <summary>Says whether a camera shows a target well enough. One that is zoomed in further always does.</summary>
public sealed class CameraTargetEqualityCalculator(float positionEqualityMarginInM, float orthographicSizeEqualityMargin)
{
    public bool IsOnTarget(CameraTarget target, ICamera camera) =>
        camera.OrthographicSize - target.OrthographicSize < orthographicSizeEqualityMargin
        && Vector3.Distance(camera.Position, target.Position) < positionEqualityMarginInM;
}
