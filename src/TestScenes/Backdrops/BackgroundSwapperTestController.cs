using Ironwake.Engine.Input;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Backdrops;

/// <summary>Steps through the skies (N) and through the backdrops of the campaign's levels (M and comma).</summary>
internal sealed class BackgroundSwapperTestController : SceneComponent
{
    /// <summary>The zoom that the backdrop is told to expect.</summary>
    private static readonly Range<float> OrthographicSizes = new(3, 20);

    private int _skyIndex = -1;
    private int _levelIndex = -1;

    public required BattleBackgroundSwapper Swapper { get; init; }

    public bool WrapSkies { get; init; } = true;

    public bool WrapLevels { get; init; } = true;

    public bool IncludeLevel0Tutorial { get; init; } = true;

    /// <summary>The last level whose backdrop has loaded.</summary>
    public int? ShownLevel { get; private set; }

    public void CycleNextSky()
    {
        IReadOnlyList<Template> skies = Swapper.Variants;
        if (skies.Count == 0)
        {
            Log.Warning("[BackgroundSwapperTest] No BattleBackgroundSwapper or variants configured.");
            return;
        }

        _skyIndex = KeepWithin(_skyIndex + 1, 0, skies.Count - 1, WrapSkies);
        string sky = skies[_skyIndex].Address;

        // The level's horizon stays, so that it can be seen under every sky.
        ShowAsync(sky, Math.Max(0, _levelIndex)).Forget("Showing a sky");
        Log.Information($"[BackgroundSwapperTest] Sky {_skyIndex + 1}/{skies.Count}: {sky}");
    }

    public void NextLevel() => CycleLevel(1);

    public void PreviousLevel() => CycleLevel(-1);

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        if (input.WasPressed(KeyCode.N))
            CycleNextSky();

        if (input.WasPressed(KeyCode.M))
            NextLevel();
        else if (input.WasPressed(KeyCode.Comma))
            PreviousLevel();
    }

    private static int KeepWithin(int index, int first, int last, bool wraps) =>
        !wraps ? Math.Clamp(index, first, last) : index > last ? first : index < first ? last : index;

    private void CycleLevel(int step)
    {
        int first = IncludeLevel0Tutorial ? 0 : 1;
        int last = Math.Min(StaticData.LevelBackgrounds.Count - 1, StaticData.Levels.Count);
        _levelIndex = KeepWithin(Math.Max(_levelIndex, first - 1) + step, first, last, WrapLevels);
        ApplyLevelBackgroundAsync(_levelIndex).Forget("Showing a level's backdrop");
    }

    private async Task ApplyLevelBackgroundAsync(int level)
    {
        string sky = level == 0 ? SkyMaterials.Midday : StaticData.Levels[level - 1].SkyMaterialName;
        if (!await ShowAsync(sky, level))
            return;

        ShownLevel = level;
        Log.Information(
            $"[LevelBackgroundTest] Level {level}: Sky={sky}, Sprite={StaticData.LevelBackgrounds[level].SpriteName ?? "(none)"}");
    }

    private async Task<bool> ShowAsync(string sky, int level)
    {
        if (Swapper.GetOrCreate(sky) is not { } backdrop)
        {
            Log.Warning($"[LevelBackgroundTest] Failed to create sky for: {sky}");
            return false;
        }

        CameraIW camera = new(GameHost.Current.Drawing.MainCamera!);
        await backdrop.InitialiseAsync(StaticData.LevelBackgrounds[level], camera, OrthographicSizes);
        return true;
    }
}
