using System.Globalization;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content;

/// <summary>
/// Makes every picture known under the address by which the game asks for it. A folder whose pictures are named by
/// numbers alone is a sheet: its frames are also known together under the folder's name.
/// </summary>
public static class SpriteContent
{
    internal const string AddressRoot = "Assets/Resources_moved/Sprites/";

    private const string AddressEnding = ".png";

    /// <summary>The folder of the pictures, beside the program.</summary>
    public static string Folder => Path.Combine(AppContext.BaseDirectory, "Content", "Sprites");

    /// <summary>The address of a picture that is named by folder and file, "Buildings/Mortar" for example.</summary>
    public static string AddressOf(string name) => AddressRoot + name + AddressEnding;

    public static void Register(AssetCatalogue assets)
    {
        foreach (IGrouping<string, string> folder in Directory
            .EnumerateFiles(Folder, "*.svg", SearchOption.AllDirectories)
            .GroupBy(file => Path.GetDirectoryName(file)!))
        {
            RegisterPictures(assets, folder);
            if (folder.All(file => TryGetFrame(file, out _)))
                RegisterSheet(assets, folder.Key, folder);
        }
    }

    private static void RegisterPictures(AssetCatalogue assets, IEnumerable<string> files)
    {
        foreach (string file in files)
            assets.Register<Sprite>(AddressOfFile(Path.ChangeExtension(file, null)), () => SvgSprite.FromFile(file));
    }

    private static void RegisterSheet(AssetCatalogue assets, string folder, IEnumerable<string> files) =>
        assets.Register<IReadOnlyList<Sprite>>(AddressOfFile(folder), () =>
            [.. files.OrderBy(file => TryGetFrame(file, out int frame) ? frame : 0).Select(file => SvgSprite.FromFile(file))]);

    private static string AddressOfFile(string path) =>
        AddressOf(Path.GetRelativePath(Folder, path).Replace(Path.DirectorySeparatorChar, '/'));

    private static bool TryGetFrame(string file, out int frame) =>
        int.TryParse(Path.GetFileNameWithoutExtension(file), NumberStyles.None, CultureInfo.InvariantCulture, out frame);
}
