using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>A field of clouds or mist that drifts with the wind, out at one end of the world and in at the other.</summary>
public sealed class CloudController : SceneComponent
{
    public const float WORLD_HALF_WIDTH_IN_M = 500;

    private float _horizontalSpeedMPerS;

    /// <summary>How much of the wind the field takes part in. High clouds look slower.</summary>
    public float WindShare { get; init; } = 1;

    /// <param name="speedMPerS">Negative to the left.</param>
    public void SetWindSpeed(float speedMPerS) => _horizontalSpeedMPerS = speedMPerS * WindShare;

    protected override void OnShow()
    {
        if (_horizontalSpeedMPerS == 0)
            return;

        float x = Transform.LocalPosition.X + _horizontalSpeedMPerS * TimeIW.Instance.DeltaTime;
        if (x > WORLD_HALF_WIDTH_IN_M)
            x -= 2 * WORLD_HALF_WIDTH_IN_M;
        else if (x < -WORLD_HALF_WIDTH_IN_M)
            x += 2 * WORLD_HALF_WIDTH_IN_M;
        Transform.LocalPosition = Transform.LocalPosition with { X = x };
    }
}
