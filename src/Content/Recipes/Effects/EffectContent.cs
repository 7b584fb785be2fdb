using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Makes every explosion and every end of a ship known.</summary>
public static class EffectContent
{
    private const string Explosions = "Explosions";
    private const string ShipDeaths = "ShipDeaths";

    /// <summary>For a part of usual size.</summary>
    private const float FogGlowInM = 5;
    private const float LeastFogGlowScale = 0.5f;

    public static void Register(AssetCatalogue assets)
    {
        foreach (ExplosionType type in Enum.GetValues<ExplosionType>())
        {
            Lazy<EffectRow> row = new(() => ReadExplosion(type));
            assets.RegisterTemplate(
                PrefabFetcher.GetAddress(StaticPrefabKeys.Explosions.GetKey(type)), () => BuildExplosion(type.ToString(), row.Value));
        }

        foreach (ShipDeathType type in Enum.GetValues<ShipDeathType>())
        {
            Lazy<ShipDeathRow> row = new(() => ContentRows.Read<ShipDeathRow>(ShipDeaths, type.ToString()));
            assets.RegisterTemplate(
                PrefabFetcher.GetAddress(StaticPrefabKeys.ShipDeaths.GetKey(type)), () => ShipDeathRecipe.Build(type.ToString(), row.Value));
        }
    }

    internal static EffectRow ReadExplosion(ExplosionType type) => ContentRows.Read<EffectRow>(Explosions, type.ToString());

    private static SceneObject BuildExplosion(string name, EffectRow row)
    {
        SceneObject explosion = new(name);
        explosion.AddEffect(row);
        explosion.AddChild("FogGlow").AddComponent(new FogGlow(FogGlowInM * MathF.Max(row.Parts.Max(part => part.Scale), LeastFogGlowScale))
        {
            ShinesByItself = true,
            SortingLayer = SortingLayers.FOG + 1,
        });
        explosion.AddComponent(new ExplosionController());
        return explosion;
    }
}
