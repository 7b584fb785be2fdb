using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>The root of a backdrop: gives it the picture on its horizon, its depth and its wind.</summary>
public sealed class CloudInitialiser : SceneComponent
{
    /// <summary>Follow each other round the world, so that there is never a gap.</summary>
    public IReadOnlyList<CloudController> Clouds { get; init; } = [];

    public IReadOnlyList<CloudController> Mist { get; init; } = [];

    public BackgroundImageController? Background { get; init; }

    public BattleParallaxRig? ParallaxRig { get; init; }

    /// <summary>The colour that this sky gives a cruiser's fog.</summary>
    public Colour FogLight { get; init; } = Colour.White;

    public float CloudWindSpeedMPerS { get; init; }

    /// <summary>Towards the player's side.</summary>
    public bool WindMovesLeft { get; init; }

    /// <summary>How much faster than the clouds the mist is.</summary>
    public float MistSpeedMultiplier { get; init; } = 1.5f;

    /// <param name="validOrthographicSizes">How far the camera can zoom.</param>
    public async Task InitialiseAsync(
        BackgroundImageStats backgroundImageStats, ICamera camera, IRange<float> validOrthographicSizes)
    {
        if (Background is not null)
            await Background.InitialiseAsync(backgroundImageStats);

        ParallaxRig?.Initialise(camera, validOrthographicSizes);

        float windSpeed = WindMovesLeft ? -CloudWindSpeedMPerS : CloudWindSpeedMPerS;
        foreach (CloudController cloud in Clouds)
            cloud.SetWindSpeed(windSpeed);
        foreach (CloudController mist in Mist)
            mist.SetWindSpeed(windSpeed * MistSpeedMultiplier);
    }
}
