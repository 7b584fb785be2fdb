using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Music;

/// <summary>Has the two sound sources on which a battle's music plays.</summary>
public sealed class LayeredMusicPlayerInitialiser : SceneComponent
{
    public required SoundSource PrimaryAudioSource { get; init; }

    public required SoundSource SecondaryAudioSource { get; init; }

    /// <summary>Loads both layers. The player waits for its first order.</summary>
    public async Task<LayeredMusicPlayer> CreatePlayerAsync(SoundKeyPair soundKeys, SettingsManager settingsManager)
    {
        AudioVolumeFade fade = new(GetComponent<CoroutineStarter>() ?? SceneObject.AddComponent<CoroutineStarter>(), TimeIW.Instance);
        AudioSourceIW primarySource = new(PrimaryAudioSource);
        AudioSourceIW secondarySource = new(SecondaryAudioSource);
        primarySource.AudioClip = await SoundFetcher.GetSoundAsync(soundKeys.PrimaryKey);
        secondarySource.AudioClip = await SoundFetcher.GetSoundAsync(soundKeys.SecondaryKey);
        return new LayeredMusicPlayer(fade, primarySource, secondarySource, settingsManager);
    }
}
