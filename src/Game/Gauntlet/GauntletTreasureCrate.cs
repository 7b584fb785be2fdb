using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Gauntlet;

/// <summary>One to three crates in a bundle. It falls into the sea and drifts to the player, who may also tap it.</summary>
public sealed class GauntletTreasureCrate : SceneComponent, IPointerDown
{
    public const float DriftSpeedMps = 2.2f;

    private const float GravityScale = 1.2f;
    private const float PickupXPadding = 0.5f;

    /// <summary>What was dropped astern of the cruiser drifts on, and is lost here.</summary>
    private const float LostXInM = -100;

    private float _fallSpeed;

    public required int CrateCount { get; init; }

    public required Cruiser PlayerCruiser { get; init; }

    /// <summary>Takes so many crates aboard. False while another choice is open; the crate then stays where it is.</summary>
    public required Predicate<int> TryCollect { get; init; }

    public required SeaSurface Sea { get; init; }

    /// <summary>From its middle to its edge.</summary>
    public required float PickupHalfExtent { get; init; }

    public bool IsFloating { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary)
            Collect();
    }

    protected override void OnStep()
    {
        Move(TimeIW.Instance.DeltaTime);
        if (OverlapsPlayerCruiser())
            Collect();
        else if (Transform.Position2D.X < LostXInM)
            SceneObject.Destroy();
    }

    private void Move(float deltaTime)
    {
        if (IsFloating)
        {
            Transform.Position2D -= new Vector2(DriftSpeedMps * deltaTime, 0);
            return;
        }

        _fallSpeed += GravityScale * Constants.GRAVITY * deltaTime;
        Vector2 position = Transform.Position2D;
        position.Y = Math.Max(position.Y - _fallSpeed * deltaTime, Constants.WATER_LINE);
        Transform.Position2D = position;
        IsFloating = position.Y <= Constants.WATER_LINE;
        if (IsFloating)
            Sea.SplashDown(position.X);
    }

    private bool OverlapsPlayerCruiser()
    {
        if (!PlayerCruiser.IsAlive)
            return false;

        Rect cruiser = PlayerCruiser.GetCameraFocusBounds();
        Vector2 position = Transform.Position2D;
        return Math.Abs(position.X - cruiser.Centre.X) <= cruiser.Width / 2 + PickupXPadding + PickupHalfExtent && position.Y <= cruiser.Max.Y;
    }

    private void Collect()
    {
        if (!TryCollect(CrateCount))
            return;

        SceneObject.IsActive = false;
        SceneObject.Destroy();
    }
}
