using Ironwake.Engine;
using Ironwake.Engine.Sound;

namespace Ironwake.Content.Recipes;

/// <summary>Gives objects their sounds.</summary>
internal static class Sounds
{
    /// <summary>A missing sound is one error in the log and silence.</summary>
    /// <param name="sound">The sound's folder and name.</param>
    public static SoundClip Find(string sound) => GameHost.Current.Assets.LoadOrStandIn(
        SoundContent.AddressOf(sound), static address => SoundClip.Missing(address, "there is no such file."));

    /// <param name="sound">The sound's folder and name.</param>
    public static SoundSource AddSound(this SceneObject carrier, string sound) =>
        carrier.AddComponent(new SoundSource
        {
            Clip = Find(sound),
            SpatialBlend = 1,
            IsVaried = true,
        });

    /// <summary>Adds a sound that is heard whenever the object appears.</summary>
    public static void AddSoundWhenShown(this SceneObject carrier, string sound)
    {
        carrier.AddSound(sound).RingsOut = true;
        carrier.AddComponent(new SoundWhenShown());
    }
}
