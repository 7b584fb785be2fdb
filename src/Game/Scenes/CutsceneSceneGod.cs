using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.UI;
using Ironwake.UI.Sound;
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

/// <summary>Lets a cutscene run faster, with the sounds below its object pitched up. Holding its button down does that.</summary>
public sealed class CutscenePlaybackController : SceneComponent
{
    private const float SlowestSpeed = 0.01f;
    private const float FastestSpeed = 20;
    private const float MaxAudioPitch = 4;
    private const float ButtonSpeed = 4;

    private (SoundSource Source, float BasePitch)[] _audioSources = [];

    public required Animator Animator { get; init; }

    public required CanvasGroupButton FastForwardButton { get; init; }

    public float UsualSpeed { get; init; } = 1;

    public bool SyncAudioPitch { get; init; } = true;

    public void SetSpeed(float speed)
    {
        Animator.Speed = Math.Clamp(speed, SlowestSpeed, FastestSpeed);
        if (!SyncAudioPitch)
            return;

        foreach ((SoundSource source, float basePitch) in _audioSources.Where(sound => sound.Source.Exists()))
            source.Pitch = Math.Min(MaxAudioPitch, Animator.Speed) * basePitch;
    }

    public void FastForward(float speed) => SetSpeed(speed);

    public void NormalSpeed() => SetSpeed(UsualSpeed);

    protected override void OnCreated()
    {
        _audioSources = [.. SceneObject.GetComponentsInChildren<SoundSource>(includeInactive: true).Select(source => (source, source.Pitch))];
        NormalSpeed();
    }

    protected override void OnFirstFrame()
    {
        FastForwardButton.Initialise(InterfaceSounds.Of(this));
        FastForwardButton.PointerDown += (_, _) => FastForward(ButtonSpeed);
        FastForwardButton.PointerUp += (_, _) => NormalSpeed();
    }
}
