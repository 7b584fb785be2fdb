using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Sound.Synthesis;
using Ironwake.UI.Sound;

namespace Ironwake.Content;

/// <summary>Makes every described sound known under the address by which the game asks for it.</summary>
public static class SoundContent
{
    private const string AddressRoot = "Assets/Resources_moved/Sounds/";
    private const string Music = "Music/";

    private static readonly SoundKey[] Jingles = [SoundKeys.Music.Victory, SoundKeys.Music.Defeat, SoundKeys.Music.OpponentFound];

    /// <summary>The folder of the descriptions, beside the program.</summary>
    public static string Folder => Path.Combine(AppContext.BaseDirectory, "Content", "Sounds");

    /// <summary>The address of a sound that is named by folder and file, "Impacts/shell" for example.</summary>
    public static string AddressOf(string name) => AddressRoot + name;

    public static void Register(AssetCatalogue assets)
    {
        SoundLibrary library = new(Folder);
        foreach (string name in library.Names)
            assets.Register(AddressOf(name), () => Load(library, name));
    }

    /// <summary>
    /// Makes all effects in the background, one after the other, so that the first shot is heard, and then the jingles, which
    /// begin with a bell or a fanfare. Other music waits for its turn, and comes in late the first time.
    /// </summary>
    public static void PrepareEffects(AssetCatalogue assets)
    {
        SoundClip[] clips =
        [
            .. assets.Addresses
                .Where(address => address.StartsWith(AddressRoot, StringComparison.Ordinal))
                .Where(address => !address.StartsWith(AddressRoot + Music, StringComparison.Ordinal))
                .Concat(Jingles.Select(jingle => AddressOf(Music + jingle.Name)))
                .Select(assets.Load<SoundClip>),
        ];
        Task.Run(() => Array.ForEach(clips, clip => clip.PrepareNow())).Forget("Sound effects");
    }

    private static SoundClip Load(SoundLibrary library, string name)
    {
        try
        {
            return library.Load(name);
        }
        catch (DescriptionException exception)
        {
            return SoundClip.Missing(name, exception.Message);
        }
    }
}
