using System.Globalization;
using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>A level on the chart: the enemy's cruiser over a plate with number and captain. A locked one isn't seen at all.</summary>
public sealed class LevelButtonController : ElementWithClickSound
{
    private LevelInfo _level = null!;
    private ScreensSceneGod _screensSceneGod = null!;

    public required Image Plate { get; init; }

    public required Label LevelNumberText { get; init; }

    /// <summary>Has a <see cref="LocalisedText"/> of the story's table beside it.</summary>
    public required Label LevelNameText { get; init; }

    public required LevelStatsController LevelStatsController { get; init; }

    public required Image CaptainImage { get; init; }

    /// <summary>Stands on the plate, and is made to fit its parent.</summary>
    public required Image HullImage { get; init; }

    /// <summary>Shows the <see cref="Sky"/> while the pointer is on the button.</summary>
    public required SceneObject SkyImage { get; init; }

    public required IScenery Sky { get; init; }

    /// <summary>The colours of the plate and of what is written on it.</summary>
    public required ControlLook Look { get; init; }

    public void Initialise(
        SingleSoundPlayer soundPlayer, LevelInfo level, ScreensSceneGod screensSceneGod, IReadOnlyList<Sprite> difficultyIndicators,
        int numOfLevelsUnlocked, TrashTalkData trashTalk, IDismissableEmitter parent)
    {
        Initialise(soundPlayer, parent: parent);
        _level = level;
        _screensSceneGod = screensSceneGod;

        LevelNumberText.Text = level.Num.ToString(CultureInfo.InvariantCulture);
        LevelNameText.SceneObject.GetRequiredComponent<LocalisedText>().Key = trashTalk.EnemyNameKey;
        LevelStatsController.Initialise(level.DifficultyCompleted, difficultyIndicators);

        Enabled = numOfLevelsUnlocked >= level.Num;
        if (Enabled)
            LoadSpritesAsync(StaticData.Levels[level.Num - 1], trashTalk).Forget("A level's pictures");
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        ApplicationModel.SelectedLevel = _level.Num;
        Log.Information($"[DEBUG] Level button clicked: Level {_level.Num}, SelectedLevel set to {ApplicationModel.SelectedLevel}");
        _screensSceneGod.GoToCampaignLevel(_level.Num);
    }

    protected override void ShowEnabledState() => Show(Look.Normal, showsSky: false);

    protected override void ShowDisabledState() => IsVisible = false;

    protected override void ShowClickedState() => Show(Look.Pressed, showsSky: true);

    protected override void ShowHoverState() => Show(Look.Hovered, showsSky: true);

    /// <summary>The chart closes under the pointer, and would open again with this level still lit.</summary>
    protected override void OnEnabled() => ShowEnabledState();

    private void Show(ControlColours colours, bool showsSky)
    {
        IsVisible = true;
        Plate.Colour = colours.Back;
        LevelNumberText.Colour = colours.Face;
        LevelNameText.Colour = colours.Face;
        LevelStatsController.SetColour(colours.Face);
        SkyImage.IsActive = showsSky;
    }

    private async Task LoadSpritesAsync(Level level, TrashTalkData trashTalk)
    {
        try
        {
            Sky.ShowSky(level.SkyMaterialName, StaticData.LevelBackgrounds[level.Num].SpriteName);
            CaptainImage.Sprite = await SpriteFetcher.GetSpriteAsync(trashTalk.EnemySpritePath);

            HullDisplayEntry? entry =
                DisplayCatalogProvider.GetHull(level.Hull.PrefabPath) ?? DisplayCatalogProvider.GetHullByPrefabName(level.Hull.PrefabName);
            Sprite? hull = entry?.Sprite ?? (await PrefabFactory.GetCruiserPrefabAsync(level.Hull)).Sprite;
            if (hull is not null && this.Exists())
                ShowHull(hull);
        }
        catch (Exception exception)
        {
            Log.Warning($"Level {level.Num}: Failed to load sprites. {exception.Message}");
        }
    }

    private void ShowHull(Sprite hull)
    {
        Vector2 scales = HullImage.SceneObject.Parent!.RectTransform!.Size / hull.Size;
        HullImage.RectTransform.Size = hull.Size * Math.Min(scales.X, scales.Y);
        HullImage.Sprite = hull;
    }
}

/// <summary>A captain who hides on the chart far from home: a back door to their level, once that is unlocked.</summary>
public sealed class SecretLevelButtonController : ElementWithClickSound
{
    private ScreensSceneGod _screensSceneGod = null!;

    public required int LevelNum { get; init; }

    public required SceneObject CaptainImage { get; init; }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, int numOfLevelsUnlocked)
    {
        Initialise(soundPlayer);
        _screensSceneGod = screensSceneGod;
        Enabled = numOfLevelsUnlocked >= LevelNum;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        ApplicationModel.Mode = GameMode.Campaign;
        _screensSceneGod.GoToTrashScreen(LevelNum);
    }

    protected override void ShowEnabledState() => CaptainImage.IsActive = Enabled;

    protected override void ShowDisabledState() => CaptainImage.IsActive = false;
}

/// <summary>Shows the hardest difficulty on which a level was won.</summary>
public sealed class LevelStatsController : SceneComponent
{
    public required Image DifficultyCompletedImage { get; init; }

    /// <param name="difficultyIndicators">Easy and Normal share the first.</param>
    public void Initialise(Difficulty? difficultyCompleted, IReadOnlyList<Sprite> difficultyIndicators)
    {
        DifficultyCompletedImage.SceneObject.IsActive = difficultyCompleted is not null;
        if (difficultyCompleted is { } difficulty)
            DifficultyCompletedImage.Sprite = difficultyIndicators[Math.Max(0, difficulty - Difficulty.Normal)];
    }

    public void SetColour(Colour colour) => DifficultyCompletedImage.Colour = colour;
}

/// <summary>A level as the map shows it. The opponent has a <c>LevelInfo</c> of its own.</summary>
/// <param name="DifficultyCompleted">The hardest on which it was won; nothing if it never was.</param>
public sealed record LevelInfo(int Num, Difficulty? DifficultyCompleted);
