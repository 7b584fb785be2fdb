using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes;

/// <summary>Runs either cutscene until a press anywhere, and knows where the story goes on.</summary>
public sealed class CutsceneSceneGod : PassingSceneGod, IPointerDown
{
    private AudioSourceGroup? _soundEffects;

    public required IReadOnlyList<SoundSource> AudioSources { get; init; }

    public void OnPointerDown(PointerEvent pointer) => Done();

    protected override void Begin()
    {
        _soundEffects = new AudioSourceGroup(DataProvider.SettingsManager, [.. AudioSources.Select(source => new AudioSourceIW(source))]);
        if (SceneName == SceneNames.END_CUTSCENE_SCENE)
            LandingSceneGod.MusicPlayer?.Stop();
        else
            LandingSceneGod.MusicPlayer?.PlayCutsceneMusic().Forget("The story's music");
    }

    protected override void OnGone() => _soundEffects?.DisposeManagedState();

    protected override void Leave()
    {
        int? levelWon = ApplicationModel.Mode == GameMode.Campaign && Game.LastBattleResult is { WasVictory: true } result ? result.LevelNum : null;
        switch (levelWon)
        {
            case LevelStages.CUTSCENE_LEVEL when CampaignCapPolicy.IsLimitedEdition && CampaignCapPolicy.IsAtCap(LevelStages.CUTSCENE_LEVEL):
                ScreensSceneGod.SetPendingLimitedCapNotice();
                GoToMenus("CutsceneSceneGod.Exit:CampaignCapNotice", stopMusic: true);
                break;
            case LevelStages.CUTSCENE_LEVEL:
                ApplicationModel.SelectedLevel = LevelStages.CUTSCENE_LEVEL + 1;
                ScreensSceneGod.SetPendingCampaignLevel(LevelStages.CUTSCENE_LEVEL + 1);
                SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
                break;
            case LevelStages.DONE_INTERSTITIAL_LEVEL:
                SceneNavigator.GoToScene(SceneNames.DESTRUCTION_SCENE, stopMusic: true);
                break;
            default:
                SceneNavigator.StartScreensCatalogPrewarm("CutsceneSceneGod.Exit:Credits");
                SceneNavigator.GoToScene(SceneNames.CREDITS_SCENE, stopMusic: true);
                break;
        }
    }
}
