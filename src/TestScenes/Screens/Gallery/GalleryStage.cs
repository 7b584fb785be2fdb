using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Sound;
using Ironwake.Scenes.Test.Running;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>What a screen of the gallery is opened with. It may build on the canvas, or load scenes of the game instead.</summary>
internal sealed class GalleryStage(Scene scene)
{
    private const float PatienceInS = 30;

    private readonly int _number = SceneOpener.NumOfOpened;

    /// <summary>Empty, before a battle's sky.</summary>
    public Canvas Canvas => field ??= scene.AddCanvas("Canvas");

    public SingleSoundPlayer SoundPlayer => field ??= new SingleSoundPlayer(
        EffectVolumeAudioSource.ForInterface(scene.Create("Sounds").AddComponent<SoundSource>(), DataProvider.SettingsManager));

    /// <summary>Replaces the stage by a scene of the game.</summary>
    public Task LoadAsync(string sceneName) => GameHost.Current.Scenes.LoadAsync(sceneName);

    /// <summary>Clicks controls one after the other, each as soon as it can be.</summary>
    public async Task ClickAsync(params string[] ids)
    {
        ScreenDriver player = new(GameHost.Current);
        foreach (string id in ids)
        {
            await UntilAsync(() => player.CanClick(id), $"{id} can be clicked");
            PointerRouter.Click(player.FindControl(id)!);
        }
    }

    public async Task UntilAsync(Func<bool> isTrue, string what)
    {
        Clock clock = GameHost.Current.Clock;
        float end = clock.RealTime + PatienceInS;
        while (!isTrue())
        {
            if (clock.RealTime > end)
                throw new TimeoutException($"Waited in vain until {what}.");
            await NextFrameAsync();
        }
    }

    /// <summary>It never comes if the viewer has gone on to another scene, which must not be meddled with.</summary>
    public async Task NextFrameAsync()
    {
        await Task.Yield();
        if (_number != SceneOpener.NumOfOpened)
            await new TaskCompletionSource().Task;
    }

    public Task UntilShownAsync(string id) => UntilAsync(() => new ScreenDriver(GameHost.Current).Shows(id), $"{id} is shown");
}
