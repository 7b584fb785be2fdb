/*
 * Holds the keys for explosions and for the state changes of shields; with so few entries, each
 * one states its sound type itself.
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
        /// The names follow no common pattern: "shield-bracing" is singular, the other two begin
        /// with "shields".
        /// </summary>
        public static SoundKey FullyCharged { get; } = new(SoundType.Shields, "shields-blinking-on");
        public static SoundKey HitWhileActive { get; } = new(SoundType.Shields, "shield-bracing");
        public static SoundKey FullyDepleted { get; } = new(SoundType.Shields, "shields-broken");
    }
}
