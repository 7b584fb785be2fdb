using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Music;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene;

/// <summary>The two captains taunt each other before a level, a coin battle or a side quest.</summary>
public sealed class TrashScreenController : ScreenController
{
    private const string TauntTrigger = "taunt";

    public required Label Title { get; init; }

    public required TrashTalkBubblesController TrashTalkBubbles { get; init; }

    public required BackgroundCruisersController Cruisers { get; init; }

    public required IScenery Sky { get; init; }

    public required CanvasGroupButton StartBattleButton { get; init; }

    public required CanvasGroupButton HomeButton { get; init; }

    /// <summary>Where the enemy's captain stands, facing the player's.</summary>
    public required SceneObject ContainerCaptains { get; init; }

    /// <summary>Where the player's captain stands.</summary>
    public required SceneObject ContainerCharlie { get; init; }

    public override void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer)
    {
        Initialise(screensSceneGod);
        StartBattleButton.Initialise(soundPlayer, StartBattle);
        HomeButton.Initialise(soundPlayer, Cancel);
    }

    /// <summary>Nothing in it waits, so that neither a second presentation nor the way home can overtake it.</summary>
    public override void OnPresenting(object? activationParameter)
    {
        base.OnPresenting(activationParameter);
        try
        {
            if (ApplicationModel.Mode == GameMode.SideQuest)
                Present(StaticData.SideQuests[ApplicationModel.SelectedSideQuestID]);
            else
                Present(StaticData.Levels[ApplicationModel.SelectedLevel - 1]);
        }
        catch (Exception exception)
        {
            // Both buttons still work.
            Log.Exception(exception, "The trash talk");
        }
    }

    public override void PlayMusic(MusicPlayer musicPlayer) => musicPlayer.PlayTrashMusic().Forget("The trash talk's music");

    public void StartBattle()
    {
        _screensSceneGod.LoadBattleScene();
        RemoveCaptains(ContainerCaptains);
    }

    public override void Cancel()
    {
        LandingSceneGod.Instance?.CoinBattleLevelNum = LandingSceneGod.NoCoinBattle;
        RemoveCaptains(ContainerCaptains);
        _screensSceneGod.GoToDefaultScreen();
    }

    private static void RemoveCaptains(SceneObject container)
    {
        foreach (CaptainExo captain in container.GetComponentsInChildren<CaptainExo>(includeInactive: true))
            captain.SceneObject.DestroyNow();
    }

    private static void ShowCaptain(SceneObject container, CaptainExoKey captain)
    {
        RemoveCaptains(container);
        container.AddChild(PrefabFactory.Copy(PrefabFactory.GetCaptainExo(captain)).SceneObject);
    }

    private static void PlayTauntAnimation(SceneObject container, string role)
    {
        foreach (SceneObject captain in container.Children)
        {
            if (captain.GetComponentInChildren<Animator>() is not { } animator)
            {
                Log.Warning($"No Animator component found on {role} or its children: {captain.Name}");
                continue;
            }

            Log.Information($"Setting taunt trigger for {role}: {captain.Name}");
            animator.SetTrigger(TauntTrigger);
        }
    }

    private void Present(Level level)
    {
        string titleKey = ApplicationModel.Mode == GameMode.CoinBattle ? "UI/BattleHub/CoinBattle" : "UI/TrashScreen/Level";
        Title.Text = string.Format(LocTableCache.ScreensSceneTable.GetString(titleKey), level.Num);
        Sky.ShowSky(level.SkyMaterialName, StaticData.LevelBackgrounds[level.Num].SpriteName);
        Present(StaticData.LevelTrashTalk[level.Num], level.Hull);
    }

    private void Present(SideQuestData quest)
    {
        Title.Text = LocTableCache.ScreensSceneTable.GetString("UI/TrashScreen/SideQuest");
        Sky.ShowSky(quest.SkyMaterial, StaticData.SideQuestBackgrounds[quest.SideLevelNum].SpriteName);
        Present(StaticData.SideQuestTrashTalk[quest.SideLevelNum], quest.Hull);
    }

    private void Present(TrashTalkData trashTalk, HullKey enemyHull)
    {
        Loadout loadout = DataProvider.GameModel.PlayerLoadout;
        TrashTalkBubbles.Initialise(trashTalk);
        ShowCaptain(ContainerCaptains, trashTalk.EnemyExoPrefabKey);
        ShowCaptain(ContainerCharlie, loadout.CurrentCaptain);
        Cruisers.Initialise(loadout.Hull, enemyHull);
        PlayTauntAnimationOnCaptains();
    }

    private void PlayTauntAnimationOnCaptains()
    {
        PlayTauntAnimation(ContainerCaptains, "captain");
        PlayTauntAnimation(ContainerCharlie, "charlie");
    }
}

/// <summary>The two cruisers that lie behind the taunting captains, each in its body kit.</summary>
public sealed class BackgroundCruisersController : SceneComponent
{
    public required IHullPicture PlayerCruiserImage { get; init; }

    public required IHullPicture EnemyCruiserImage { get; init; }

    /// <summary>From where a hull's settings put the player's cruiser to where that is in the scenery.</summary>
    public required Matrix3x2 ToScenery { get; init; }

    /// <summary>Nothing, and so the bare hull, for an index that names no body kit with a picture.</summary>
    public static Bodykit? ResolveBodykit(int bodykitIndex) => DisplayCatalogProvider.GetBodykit(bodykitIndex) is { Sprite: not null }
        ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykitIndex))
        : null;

    public void Initialise(HullKey playerHull, HullKey enemyHull)
    {
        GameModel game = DataProvider.GameModel;
        PlayerCruiserImage.Show(playerHull, ResolveBodykit(game.PlayerLoadout.SelectedBodykit));
        PlayerCruiserImage.MoveTo(FindPlace(playerHull));
        EnemyCruiserImage.Show(enemyHull, ResolveBodykit(game.ID_Bodykit_AIbot));
        EnemyCruiserImage.MoveTo(FindPlace(enemyHull) * new Vector2(-1, 1));
    }

    private Vector2 FindPlace(HullKey hull) => Vector2.Transform(PrefabFactory.GetCruiserPrefab(hull).TrashTalkScreenPosition, ToScenery);
}

/// <summary>The exchange of taunts. The player speaks from the left, and whoever speaks first has the upper bubble.</summary>
public sealed class TrashTalkBubblesController : SceneComponent
{
    public required BubbleController LeftTop { get; init; }

    public required BubbleController RightBottom { get; init; }

    public required BubbleController RightTop { get; init; }

    public required BubbleController LeftBottom { get; init; }

    public void Initialise(TrashTalkData trashTalk)
    {
        foreach (BubbleController bubble in (ReadOnlySpan<BubbleController>)[LeftTop, RightBottom, RightTop, LeftBottom])
            bubble.IsVisible = false;

        (BubbleController player, BubbleController enemy) = trashTalk.PlayerTalksFirst ? (LeftTop, RightBottom) : (LeftBottom, RightTop);
        string name = FindPlayerName();
        player.Initialise(name, string.Format(LocTableCache.StoryTable.GetString(trashTalk.PlayerTextKey), name));
        enemy.Initialise(FindEnemyName(trashTalk), LocTableCache.StoryTable.GetString(trashTalk.EnemyTextKey));
    }

    private static string FindPlayerName() =>
        DataProvider.GameModel.PlayerName is { Length: > 0 } name ? name : LocTableCache.CommonTable.GetString("Names/Protagonist");

    /// <summary>The story may call a captain by another name than the shop does.</summary>
    private static string FindEnemyName(TrashTalkData trashTalk) =>
        LocTableCache.StoryTable.TryGetString(trashTalk.EnemyNameKey, out string? name)
        || LocTableCache.CommonTable.TryGetString(trashTalk.EnemyExoPrefabKey.PrefabName, out name)
            ? name
            : LocTableCache.StoryTable.GetString(trashTalk.EnemyNameKey);
}

/// <summary>What one captain says.</summary>
public sealed class BubbleController : SceneBehaviourWrapper
{
    public required Label CharacterName { get; init; }

    public required Label MessageText { get; init; }

    /// <summary>Fills the bubble and shows it.</summary>
    public void Initialise(string name, string text)
    {
        CharacterName.Text = name;
        MessageText.Text = text;
        IsVisible = true;
    }
}
