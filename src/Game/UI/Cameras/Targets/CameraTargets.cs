using System.Diagnostics.CodeAnalysis;
using Ironwake.Cruisers;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>
/// The views of a battle that have a name, worked out from the two cruisers. Here "player" is the left side and "enemy" the
/// right, whoever commands them.
/// </summary>
public sealed class CameraTargets
{
    public const float CRUISER_DEATH_ORTHOGRAPHIC_SIZE = 10;
    public const float MID_ORTHOGRAPHIC_SIZE = 15;
    public const float NUKE_ORTHOGRAPHIC_SIZE = 30;

    private const float CRUISER_SIZE_MARGIN = 0.75f;

    /// <summary>Any closer, and the slot of a high bow lies under the display's top panel.</summary>
    private const float BOW_ORTHOGRAPHIC_SIZE = 5;

    private readonly ICruiser _playerCruiser;
    private readonly ICruiser _aiCruiser;

    /// <param name="settings">Widened if both cruisers need more room.</param>
    public CameraTargets(
        CameraCalculator calculator, CameraCalculatorSettings settings, ICruiser playerCruiser, ICruiser aiCruiser,
        ICamera camera)
    {
        _playerCruiser = playerCruiser;
        _aiCruiser = aiCruiser;

        RefreshTargets(calculator, settings, camera);

        float bowSize = Math.Max(settings.ValidOrthographicSizes.Min, BOW_ORTHOGRAPHIC_SIZE);
        PlayerNavalFactoryTarget = calculator.FindTarget(calculator.FindCruiserMaxX(playerCruiser), bowSize);
        EnemyNavalFactoryTarget = calculator.FindTarget(calculator.FindCruiserMinX(aiCruiser), bowSize);

        PlayerCruiserDeathTarget = calculator.FindTarget(playerCruiser.Position.X, FindDeathSize(playerCruiser));
        PlayerCruiserNukedTarget = calculator.FindTarget(playerCruiser.Position.X, NUKE_ORTHOGRAPHIC_SIZE);
        EnemyCruiserDeathTarget = calculator.FindTarget(aiCruiser.Position.X, FindDeathSize(aiCruiser));
        EnemyCruiserNukedTarget = calculator.FindTarget(aiCruiser.Position.X, NUKE_ORTHOGRAPHIC_SIZE);
    }

    public CameraTarget PlayerCruiserTarget { get; private set; }

    public CameraTarget PlayerCruiserDeathTarget { get; }

    public CameraTarget PlayerCruiserNukedTarget { get; }

    /// <summary>The water before the bow.</summary>
    public CameraTarget PlayerNavalFactoryTarget { get; }

    public CameraTarget EnemyCruiserTarget { get; private set; }

    public CameraTarget EnemyCruiserDeathTarget { get; }

    public CameraTarget EnemyCruiserNukedTarget { get; }

    public CameraTarget EnemyNavalFactoryTarget { get; }

    public CameraTarget MidLeftTarget { get; private set; }

    /// <summary>Both cruisers.</summary>
    public CameraTarget OverviewTarget { get; private set; }

    /// <summary>The views that depend on the window's shape, always in the same order.</summary>
    internal CameraTarget[] FittedTargets => [PlayerCruiserTarget, EnemyCruiserTarget, OverviewTarget, MidLeftTarget];

    /// <summary>Makes the overview anew after the settings have changed.</summary>
    public void RefreshOverviewTarget(CameraCalculator calculator, CameraCalculatorSettings settings, ICamera camera) =>
        OverviewTarget = CreateOverviewTarget(calculator, settings, camera);

    /// <summary>Makes all views anew that depend on the window's shape.</summary>
    [MemberNotNull(nameof(PlayerCruiserTarget), nameof(EnemyCruiserTarget), nameof(OverviewTarget), nameof(MidLeftTarget))]
    public void RefreshTargets(CameraCalculator calculator, CameraCalculatorSettings settings, ICamera camera)
    {
        PlayerCruiserTarget = CreateCruiserTarget(_playerCruiser);
        EnemyCruiserTarget = CreateCruiserTarget(_aiCruiser);

        // The overview comes before all that depends on how much the camera may see.
        OverviewTarget = CreateOverviewTarget(calculator, settings, camera);
        MidLeftTarget = calculator.FindTarget(calculator.FindValidCameraXPositions(MID_ORTHOGRAPHIC_SIZE).Min, MID_ORTHOGRAPHIC_SIZE);

        CameraTarget CreateCruiserTarget(ICruiser cruiser)
        {
            float size = calculator.FindCameraOrthographicSize(cruiser) + CRUISER_SIZE_MARGIN;
            return new CameraTarget(calculator.FindCruiserCameraPosition(cruiser, size, camera.Position.Z), size);
        }
    }

    private static float FindDeathSize(ICruiser cruiser) =>
        cruiser.DeathOrthographicSizeOverride > 0 ? cruiser.DeathOrthographicSizeOverride : CRUISER_DEATH_ORTHOGRAPHIC_SIZE;

    private CameraTarget CreateOverviewTarget(CameraCalculator calculator, CameraCalculatorSettings settings, ICamera camera)
    {
        float centreX = calculator.FindOverviewCentreX(_playerCruiser, _aiCruiser);
        float neededSize = calculator.FindRequiredOverviewOrthographicSize(_playerCruiser, _aiCruiser);
        if (neededSize > settings.ValidOrthographicSizes.Max)
            settings.SetMaxOrthographicSize(neededSize, camera.Aspect, centreX);
        else
            settings.RecentreCameraVisibleXRange(centreX, camera.Aspect);

        float size = settings.ValidOrthographicSizes.Max;
        return new CameraTarget(
            calculator.FindOverviewCameraPosition(_playerCruiser, _aiCruiser, size, camera.Position.Z), size);
    }
}
