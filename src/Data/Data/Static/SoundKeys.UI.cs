/*
 * Names the sounds of menus and of selecting a cruiser. The nested class Selected uses the private
 * helper of the class around it, so its keys carry the type SoundType.UI as well.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    public static class UI
    {
        /// <summary>
        /// The plain click has the name "default-click"; the property leaves out the "default".
        /// </summary>
        public static SoundKey Click { get; } = Key("default-click");
        public static SoundKey ChunkyClick { get; } = Key("chunky-click");
        public static SoundKey Delete { get; } = Key("delete");
        public static SoundKey Sell { get; } = Key("sell");
        public static SoundKey ScreenChange { get; } = Key("screen-change");
        public static SoundKey Stamp { get; } = Key("stamp");
        public static SoundKey Promotion { get; } = Key("promotion");
        public static SoundKey Purchase { get; } = Key("purchase");
        public static SoundKey Reward { get; } = Key("reward");

        private static SoundKey Key(string name) => new(SoundType.UI, name);

        /// <summary>What is heard when a cruiser is tapped.</summary>
        public static class Selected
        {
            /// <summary>
            /// Enemy and friendly cruisers have separate keys, so the caller has to know whose
            /// cruiser was tapped.
            /// </summary>
            public static SoundKey EnemyCruiser { get; } = Key("EnemyCruiserSelected");
            public static SoundKey FriendlyCruiser { get; } = Key("FriendlyCruiserSelected");
        }
    }
}
