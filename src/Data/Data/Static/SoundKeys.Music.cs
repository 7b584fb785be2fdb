/*
 * Names the music for screens and battles. Screen music is a single key, while a battle track is a
 * pair of keys derived from one base name. Static initialisers run from top to bottom, so
 * Background.All has to stay below the tracks that it collects, or it would pick up values not yet
 * set.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

/// <summary>The keys of the game's fixed sounds.</summary>
public static partial class SoundKeys
{
    public static class Music
    {
        public static SoundKey MainTheme { get; } = Key("main-theme");
        public static SoundKey Victory { get; } = Key("victory");
        public static SoundKey Defeat { get; } = Key("defeat");
        public static SoundKey TrashTalk { get; } = Key("TrashTalk");
        public static SoundKey Cutscene { get; } = Key("ColdHorizon");
        public static SoundKey Credits { get; } = Key("IronTide");
        public static SoundKey Matchmaking { get; } = Key("Lookout");
        public static SoundKey OpponentFound { get; } = Key("SailHo");

        private static SoundKey Key(string name) => new(SoundType.Music, name);

        /// <summary>The music of battles.</summary>
        public static class Background
        {
            public static SoundKeyPair Bobby { get; } = Track("bobby");
            public static SoundKeyPair Confusion { get; } = Track("confusion");
            public static SoundKeyPair Experimental { get; } = Track("experimental");
            /// <summary>
            /// Not part of All; campaign levels 10, 20, 29 and 32 name it directly.
            /// </summary>
            public static SoundKeyPair Againagain { get; } = Track("againagain");
            public static SoundKeyPair Juggernaut { get; } = Track("juggernaut");
            public static SoundKeyPair Nothing { get; } = Track("nothing");
            public static SoundKeyPair Sleeper { get; } = Track("sleeper");
            public static SoundKeyPair Fortress { get; } = Track("fortress");
            /// <summary>
            /// Shares its name with Fortress, so both pairs lead to the same two sounds.
            /// </summary>
            public static SoundKeyPair Boss { get; } = Track("fortress");

            /// <summary>What battles without music of their own choose from.</summary>
            public static IReadOnlyList<SoundKeyPair> All { get; } =
                [Bobby, Confusion, Experimental, Juggernaut, Nothing, Sleeper, Fortress, Boss];

            /// <summary>
            /// Track("bobby") gives the keys "bobby-base" and "bobby-danger", so a new track needs
            /// sounds under both names.
            /// </summary>
            private static SoundKeyPair Track(string name) => new(Key($"{name}-base"), Key($"{name}-danger"));
        }
    }
}
