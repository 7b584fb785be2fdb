using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>What both cutscenes share: their controls, their speakers, and the talk from pier to pier.</summary>
internal static class Cutscenes
{
    public const float Horizon = 0.74f;

    public static readonly TextKey Drones = "UI/PostBattleScreen/Drones";

    private const float CaptainX = 250;

    /// <summary>Call it when all sounds have been added.</summary>
    public static void RunAsCutscene(this Film film)
    {
        film.Root.SceneObject.AddComponent(new CutscenePlaybackController
        {
            Animator = film.Animator,
            FastForwardButton = film.Frame.Actions.AddQuietButton(new CanvasGroupButton(), "FastForwardButton", "UI/Story/FastForward", "FastForward"),
        });
        film.Animator.IsUnscaled = true;
        film.Root.SceneObject.AddComponent(new FilmTime(film.Animator));
        film.Root.SceneObject.AddComponent(new CutsceneSceneGod { AudioSources = film.Sounds });
    }

    /// <summary>The player's captain on the left, and on the right the enemy of a level. Returns the enemy's name.</summary>
    public static TextKey AddParley(this ScreenFrame shot, int levelNum, string? enemyMood = null)
    {
        TrashTalkData enemy = StaticData.LevelTrashTalk[levelNum];
        shot.AddPier();
        shot.AddPier(isOnTheRight: true);
        shot.AddCaptainStand("Player", CaptainX).AddComponent(new CaptainFigure(captain: null));
        shot.AddCaptainStand("Enemy", CaptainX, isOnTheRight: true).AddComponent(new CaptainFigure(enemy.EnemyExoPrefabKey, enemyMood));
        return new TextKey(TableName.Story, enemy.EnemyNameKey);
    }

    /// <summary>The player's cruiser, on a prop that moves it.</summary>
    public static Prop AddPlayersShip(this Place place, float length)
    {
        Prop ship = place.AddProp();
        place.SceneObject.AddComponent(new PlayerHullPicture(place.AddHull(null, x: 0, length, isArmed: true, on: ship)));
        return ship;
    }
}

/// <summary>Lets explosions, sea and clouds run as fast as the film.</summary>
internal sealed class FilmTime(Animator film) : SceneComponent
{
    private static readonly TimeScaleReason Pace = new("film", Strength: 0);

    private static TimeScale TimeScale => GameHost.Current.Clock.TimeScale;

    protected override void OnFrame() => TimeScale.Set(Pace, film.Speed);

    protected override void OnGone() => TimeScale.Release(Pace);
}
