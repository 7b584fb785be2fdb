/*
 * Offers the two sounds for a tapped cruiser, enemy or friendly, as keys that are made once and
 * then shared by callers.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    public static class UI
    {
        /// <summary>What is heard when a cruiser is tapped.</summary>
        public static class Selected
        {
            public static SoundKey EnemyCruiser { get; } = new(SoundType.UI, "EnemyCruiserSelected");

            public static SoundKey FriendlyCruiser { get; } = new(SoundType.UI, "FriendlyCruiserSelected");
        }
    }
}
