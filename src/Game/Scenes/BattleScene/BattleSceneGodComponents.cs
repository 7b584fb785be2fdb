using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Music;
using Ironwake.UI.Sound;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>
/// The services that everything in a battle shares. Its object also carries both deferrers and an
/// <see cref="Utils.BattleScene.UpdaterProvider"/>.
/// </summary>
public sealed class BattleSceneGodComponents : SceneComponent, IBattleSceneComponents
{
    private EffectVolumeAudioSource? _announcements;
    private EffectVolumeAudioSource? _uiSounds;

    public required SoundSource AnnouncementSource { get; init; }

    public required SoundSource UISoundSource { get; init; }

    public required LayeredMusicPlayerInitialiser MusicPlayerInitialiser { get; init; }

    public required WindInitialiser WindInitialiser { get; init; }

    public required BattleBackgroundSwapper BattleBackgroundSwapper { get; init; }

    /// <summary>Reports taps on sky and sea.</summary>
    public required IClickableEmitter BackgroundClickableEmitter { get; init; }

    public required TargetIndicatorController TargetIndicator { get; init; }

    public IDeferrer Deferrer { get; private set; } = null!;

    public IDeferrer RealTimeDeferrer { get; private set; } = null!;

    public IUpdaterProvider UpdaterProvider { get; private set; } = null!;

    public IAudioSource PrioritisedSoundPlayerAudioSource => _announcements!;

    public IAudioSource UISoundsAudioSource => _uiSounds!;

    public void Initialise(SettingsManager settingsManager)
    {
        Deferrer = SceneObject.GetRequiredComponent<TimeScaleDeferrer>();
        RealTimeDeferrer = SceneObject.GetRequiredComponent<RealTimeDeferrer>();

        _announcements = new EffectVolumeAudioSource(new AudioSourceIW(AnnouncementSource), settingsManager, VolumeChannel.Alerts);
        _uiSounds = EffectVolumeAudioSource.ForInterface(UISoundSource, settingsManager);

        UpdaterProvider updaterProvider = SceneObject.GetRequiredComponent<UpdaterProvider>();
        updaterProvider.Initialise();
        UpdaterProvider = updaterProvider;

        TargetIndicator.Initialise();
    }

    /// <summary>Puts the backdrop of a sky behind the battle.</summary>
    public CloudInitialiser ResolveCloudInitialiser(string skyMaterialName) =>
        BattleBackgroundSwapper.GetOrCreate(skyMaterialName)
        ?? throw new ArgumentException($"There is no sky \"{skyMaterialName}\".", nameof(skyMaterialName));

    protected override void OnGone()
    {
        _announcements?.DisposeManagedState();
        _uiSounds?.DisposeManagedState();
    }
}
