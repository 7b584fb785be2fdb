using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds the fog that can hide a cruiser: a veil for one's own, a bank for the enemy's.</summary>
internal static class FogRecipe
{
    /// <summary>Nothing is seen through this. It is short, as the ships before the bow are to be seen.</summary>
    private static readonly FogLook Bank = new() { BeyondInM = 4, Opacity = 1, TopOpacity = 1, CloudOpacity = 0.8f, NumOfClouds = 28, Overhang = 0.1f };

    /// <summary>Lies behind the hulls and runs out over the sea. It is most of the player's own fog, which must hide nothing.</summary>
    private static readonly FogLook Haze = new() { BeyondInM = 11, Opacity = 0.8f, TopOpacity = 0.4f, CloudOpacity = 0.8f, NumOfClouds = 36 };

    /// <summary>The little that drifts before the player's hull.</summary>
    private static readonly FogLook Wisps = new() { BeyondInM = 4, CloudOpacity = 0.35f, NumOfClouds = 10, HeightShare = 0.2f };

    /// <summary>Lies over the edge of the water.</summary>
    private static readonly FogLook Foot = new() { BeyondInM = 4, CloudOpacity = 0.6f, NumOfClouds = 10, HeightShare = 0.05f };

    private static readonly FogLook Mirror = new() { BeyondInM = 8, Opacity = 0.5f, HeightShare = -0.5f };

    public static FogOfWar Build(HullRow row, PaintedSprite silhouette)
    {
        FogOutline outline = new(row, silhouette);
        SceneObject root = new("Fog");
        SceneObject weakFog = root.AddChild("WeakFog");
        SceneObject strongFog = root.AddChild("StrongFog");
        FogOfWar fog = root.AddComponent(new FogOfWar(weakFog, strongFog) { Room = outline.Room });
        Add(weakFog, Haze, SortingLayers.HULLS - 1);
        Add(weakFog, Wisps, SortingLayers.EFFECTS);
        Add(strongFog, Haze, SortingLayers.HULLS - 1);
        Add(strongFog, Mirror, Backdrop.SeaLayer, Backdrop.MirrorOrder);
        Add(strongFog, Foot, Backdrop.SprayLayer);

        // For the pointer too it lies before all that it hides. A tap on it is one on its cruiser.
        SceneObject bank = strongFog.AddChild("Bank");
        Add(bank, Bank, SortingLayers.FOG);
        bank.Layer = PhysicsLayers.SIGNS;
        bank.AddComponent(new BoxShape(outline.Room.Size, outline.Room.Centre));

        root.IsActive = false;
        return fog;

        void Add(SceneObject carrier, FogLook look, int layer, int order = 0) =>
            carrier.AddComponent(new FogBank(fog, outline, look) { SortingLayer = layer, SortingOrder = order });
    }
}
