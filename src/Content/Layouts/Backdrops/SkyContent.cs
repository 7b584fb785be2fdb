using Ironwake.Engine.Assets;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Makes every sky known: as the backdrop of a battle, and as a picture for menus.</summary>
internal static class SkyContent
{
    public static void Register(AssetCatalogue assets)
    {
        foreach (Sky sky in Skies.All)
        {
            assets.RegisterTemplate(sky.Name, () => Backdrop.Build(sky));
            assets.Register(SpriteContent.AddressOf($"Skies/{sky.Name}"), () => new SkyPicture(sky));
        }
    }
}
