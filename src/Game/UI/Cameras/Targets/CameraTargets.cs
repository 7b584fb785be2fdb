using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.UI.Cameras.Helpers.Calculators;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Works the named views out from the two cruisers.</summary>
public sealed class CameraTargets : ICameraTargets
{
    public const float CRUISER_DEATH_ORTHOGRAPHIC_SIZE = 10;
    public const float MID_ORTHOGRAPHIC_SIZE = 15;
    public const float NUKE_ORTHOGRAPHIC_SIZE = 30;

    private const float CRUISER_SIZE_MARGIN = 0.75f;

    private readonly ICruiser _playerCruiser;
    private readonly ICruiser _aiCruiser;

    /// <param name="settings">Widened if both cruisers need more room.</param>
    public CameraTargets(
        CameraCalculator calculator, CameraCalculatorSettings settings, ICruiser playerCruiser, ICruiser aiCruiser,
        ICamera camera)
    {
        _playerCruiser = playerCruiser;
        _aiCruiser = aiCruiser;

        PlayerCruiserTarget = CreateCruiserTarget(playerCruiser);
        EnemyCruiserTarget = CreateCruiserTarget(aiCruiser);

        // The overview comes before all that depends on how much the camera may see.
        OverviewTarget = CreateOverviewTarget(calculator, settings, camera);
        MidLeftTarget = CreateTarget(calculator.FindValidCameraXPositions(MID_ORTHOGRAPHIC_SIZE).Min, MID_ORTHOGRAPHIC_SIZE);

        float smallestSize = settings.ValidOrthographicSizes.Min;
        PlayerNavalFactoryTarget = CreateTarget(calculator.FindCruiserMaxX(playerCruiser), smallestSize);
        EnemyNavalFactoryTarget = CreateTarget(calculator.FindCruiserMinX(aiCruiser), smallestSize);

        PlayerCruiserDeathTarget = CreateTarget(playerCruiser.Position.X, FindDeathSize(playerCruiser));
        PlayerCruiserNukedTarget = CreateTarget(playerCruiser.Position.X, NUKE_ORTHOGRAPHIC_SIZE);
        EnemyCruiserDeathTarget = CreateTarget(aiCruiser.Position.X, FindDeathSize(aiCruiser));
        EnemyCruiserNukedTarget = CreateTarget(aiCruiser.Position.X, NUKE_ORTHOGRAPHIC_SIZE);

        CameraTarget CreateCruiserTarget(ICruiser cruiser)
        {
            float size = calculator.FindCameraOrthographicSize(cruiser) + CRUISER_SIZE_MARGIN;
            return new CameraTarget(calculator.FindCruiserCameraPosition(cruiser, size, camera.Position.Z), size);
        }

        CameraTarget CreateTarget(float x, float size) =>
            new(new Vector3(x, calculator.FindCameraYPosition(size), camera.Position.Z), size);
    }

    public CameraTarget PlayerCruiserTarget { get; }

    public CameraTarget PlayerCruiserDeathTarget { get; }

    public CameraTarget PlayerCruiserNukedTarget { get; }

    public CameraTarget PlayerNavalFactoryTarget { get; }

    public CameraTarget EnemyCruiserTarget { get; }

    public CameraTarget EnemyCruiserDeathTarget { get; }

    public CameraTarget EnemyCruiserNukedTarget { get; }

    public CameraTarget EnemyNavalFactoryTarget { get; }

    public CameraTarget MidLeftTarget { get; }

    public CameraTarget OverviewTarget { get; private set; }

    /// <summary>Makes the overview anew after the settings have changed.</summary>
    public void RefreshOverviewTarget(CameraCalculator calculator, CameraCalculatorSettings settings, ICamera camera) =>
        OverviewTarget = CreateOverviewTarget(calculator, settings, camera);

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
