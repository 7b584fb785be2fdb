using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.UI.Music;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.BattleScene;

// Music, announcements and the sounds of sea and wind.
public abstract partial class BattleGod
{
    /// <summary>The share of its health below which a cruiser is in danger.</summary>
    private const float DangerousHealth = 0.3f;

    /// <summary>The real time that passes before an announcement is repeated.</summary>
    private const float AnnouncementPauseInS = 30;

    public required WaterSplashVolumeController WaterSplashVolumeController { get; init; }

    protected WindManager Wind { get; private set; } = null!;

    private static Debouncer CreateAnnouncementDebouncer() => new(TimeIW.Instance.RealTimeSinceGameStartProvider, AnnouncementPauseInS);

    protected async Task StartMusicAsync()
    {
        LayeredMusicPlayer music = await Components.MusicPlayerInitialiser.CreatePlayerAsync(Setting.Music, Settings);
        if (!this.Exists())
        {
            music.DisposeManagedState();
            return;
        }

        _disposables.Add(music);
        DangerMonitor danger = new(
            Components.Deferrer,
            PlayerCruiser,
            EnemyCruiser,
            new HealthThresholdMonitor(PlayerCruiser, DangerousHealth),
            new HealthThresholdMonitor(EnemyCruiser, DangerousHealth));
        _ = new LevelMusicPlayer(music, new DangerMonitorSummariser(danger), Completion);
    }

    protected void StartAnnouncements()
    {
        IPrioritisedSoundPlayer announcer = FactoryProvider.Sound.PrioritisedSoundPlayer;
        SceneHelper.CreateDroneEventSoundPlayer(PlayerCruiser, Components.Deferrer);
        _ = new CruiserEventMonitor(
            new HealthThresholdMonitor(PlayerCruiser, DangerousHealth),
            new CruiserDamageMonitor(PlayerCruiser),
            announcer,
            CreateAnnouncementDebouncer());
        _ = new UltrasConstructionMonitor(EnemyCruiser, announcer, CreateAnnouncementDebouncer());
        if (ApplicationModel.Mode == GameMode.Gauntlet)
            return;

        _ = new PopulationLimitAnnouncer(
            PlayerCruiser.PopulationLimitMonitor, announcer, CreateAnnouncementDebouncer(), Hud.LeftPanel.PopLimitReachedFeedback);
    }

    protected void StartSeaAndWind()
    {
        _disposables.Add(new PausableAudioListener(new AudioListenerIW(), _pauseGameManager));
        Components.UpdaterProvider.PerFrameUpdater.Updated += (_, _) => _pauseGameManager.NoticePause();
        WaterSplashVolumeController.Initialise(Settings, ShipController.ActiveShips);
        Wind = Components.WindInitialiser.Initialise(
            CameraComponents.MainCamera, CameraComponents.Settings.ValidOrthographicSizes, Settings);
        _disposables.Add(Wind);
        Wind.Play();
    }
}
