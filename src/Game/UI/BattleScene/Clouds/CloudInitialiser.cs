using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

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

/// <summary>Shows the skyline of a level. It stands on its parent's origin, in the colour of the sky's template.</summary>
public sealed class BackgroundImageController : SceneComponent
{
    private const string BACKGROUND_FOLDER = "Assets/Resources_moved/Sprites/Skies/Backgrounds/";

    public required SpriteRenderer Background { get; init; }

    /// <summary>Hides the object if the level has an open horizon.</summary>
    public async Task InitialiseAsync(BackgroundImageStats stats)
    {
        SceneObject.IsActive = stats.SpriteName is not null;
        if (stats.SpriteName is null)
            return;

        Show(await SpriteFetcher.GetSpriteAsync($"{BACKGROUND_FOLDER}{stats.SpriteName}.png"));
    }

    public void Show(Sprite skyline)
    {
        Background.Sprite = skyline;
        Transform.LocalPosition = new Vector3(0, -skyline.Area.Y, 0);
    }
}
