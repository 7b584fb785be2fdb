/*
 * Groups ready-made sound keys by occasion, so that callers name an event instead of a sound. Each
 * key joins a sound type with the sound's name, is created once and is handed out again on every
 * read.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    public static class Explosions
    {
        public static SoundKey Bomb { get; } = new(SoundType.Explosions, "bomb");
        public static SoundKey Default { get; } = new(SoundType.Explosions, "default");
    }

    public static class Shields
    {
        /// <summary>
        /// The property tells when the sound is due, the text which sound it is, and the two
        /// needn't match: a full charge uses "shields-blinking-on". Renaming a property therefore
        /// leaves the sound alone.
        /// </summary>
        public static SoundKey FullyCharged { get; } = new(SoundType.Shields, "shields-blinking-on");
        public static SoundKey HitWhileActive { get; } = new(SoundType.Shields, "shield-bracing");
        public static SoundKey FullyDepleted { get; } = new(SoundType.Shields, "shields-broken");
    }

    public static class UI
    {
        public static SoundKey Click { get; } = new(SoundType.UI, "default-click");
        public static SoundKey ChunkyClick { get; } = new(SoundType.UI, "chunky-click");
        public static SoundKey Delete { get; } = new(SoundType.UI, "delete");
        public static SoundKey ScreenChange { get; } = new(SoundType.UI, "screen-change");

        /// <summary>What answers a click on a cruiser.</summary>
        public static class Selected
        {
            public static SoundKey EnemyCruiser { get; } = new(SoundType.UI, "EnemyCruiserSelected");
            public static SoundKey FriendlyCruiser { get; } = new(SoundType.UI, "FriendlyCruiserSelected");
        }
    }
}
