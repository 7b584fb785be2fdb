using Ironwake.Engine;
using Ironwake.Engine.Sound;

namespace Ironwake.Content.Recipes;

/// <summary>Gives objects their sounds.</summary>
internal static class Sounds
{
    /// <param name="sound">The sound's folder and name.</param>
    public static SoundClip Find(string sound) => GameHost.Current.Assets.Load<SoundClip>(SoundContent.AddressOf(sound));

    /// <param name="sound">The sound's folder and name.</param>
    public static SoundSource AddSound(this SceneObject carrier, string sound) =>
        carrier.AddComponent(new SoundSource
        {
            Clip = Find(sound),
            SpatialBlend = 1,
        });
}
