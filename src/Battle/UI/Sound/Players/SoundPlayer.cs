using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.Sound.Players;

/// <summary>Plays the sounds of moments that leave nothing behind on which a source could sit.</summary>
public static class SoundPlayer
{
    /// <summary>Plays a clip once, as loud wherever the camera is.</summary>
    public static void PlaySound(SoundClip sound, Vector2 position)
    {
        // Nobody can ask such a sound whether it plays.
        if (!GameHost.Current.Sound.Mixer.IsHeard)
            return;

        SettingsManager settings = FactoryProvider.SettingsManager;
        SceneObject carrier = GameHost.Current.Scenes.Active.Create("Audio Source");
        carrier.Transform.Position2D = position;
        SoundSource source = carrier.AddComponent(new SoundSource { Clip = sound, Volume = FindVolume(settings), IsVaried = true });
        source.Play();
        carrier.AddComponent(new OneShot(source, settings));
    }

    public static async Task PlaySoundAsync(SoundKey soundKey, Vector2 position)
    {
        if (await SoundFetcher.GetSoundAsync(soundKey) is not { } sound)
            return;

        // The source holds the clip for as long as it plays.
        sound.Handle?.Release();
        PlaySound(sound.AudioClip, position);
    }

    private static float FindVolume(SettingsManager settings) => settings.EffectiveMasterVolume * settings.EffectiveEffectVolume;

    private sealed class OneShot(SoundSource source, SettingsManager settings) : SceneComponent
    {
        protected override void OnFrame()
        {
            source.Volume = FindVolume(settings);

            // A timer would count game time and cut the sound short at double speed.
            if (!source.IsPlaying)
                SceneObject.Destroy();
        }
    }
}
