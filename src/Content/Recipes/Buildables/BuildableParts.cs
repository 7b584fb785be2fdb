using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>The parts that every building and unit has beside its own.</summary>
public static class BuildableParts
{
    private const float HealthBarHeightInM = 0.1f;
    private const float HealthBarFrameInM = 0.035f;
    private const float VariantIconSizeInM = 0.5f;

    private static readonly Vector2 LeastHealthBarInPixels = new(16, 3);
    private static readonly Vector2 LeastHealthBarFrameInPixels = new(1.2f);

    private static readonly Colour Weld = Colour.FromHex("#ffc065");
    private static readonly Colour Health = Colour.FromHex("#f4f1ea");
    private static readonly SvgSprite Bar = new("Bar", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><path d="M0,0H100V100H0Z" fill="#fff"/></svg>""");

    /// <summary>Adds what is seen under construction to a building or unit. The silhouette also says how big it is.</summary>
    public static BuildableProgressController AddProgress(this SceneObject buildable, PaintedSprite silhouette, int sortingLayer)
    {
        SceneObject progress = buildable.AddChild("Progress");
        SpriteRenderer outline = progress.AddChild("OutlineImage").AddSilhouette(new OutlineSprite(silhouette), sortingLayer);
        FillImage seam = progress.AddChild("SeamImage").AddComponent(CreateFill(Weld, order: 1));
        FillImage fill = progress.AddChild("FillableImage").AddComponent(CreateFill(Colour.Black, order: 2));
        return progress.AddComponent(new BuildableProgressController(fill, outline, seam));

        FillImage CreateFill(Colour tint, int order) => new(silhouette)
        {
            Origin = FillOrigin.Bottom, Tint = tint, SortingLayer = sortingLayer, SortingOrder = order,
        };
    }

    /// <summary>Adds the health bar to the wrapper of a building or unit.</summary>
    /// <param name="place">The middle of the bar, seen from the building or unit.</param>
    /// <param name="isFixed">Whether it stays there, wherever its owner wants it.</param>
    public static HealthBarController AddHealthBar(this SceneObject wrapper, Vector2 place, float widthInM, bool isFixed = false)
    {
        SceneObject healthBar = wrapper.AddChild("HealthBar", place);
        SpriteRenderer outline = healthBar.AddChild("Outline").AddComponent(
            new SpriteRenderer(Bar) { Tint = SideLooks.Rim, SortingLayer = SortingLayers.SIGNS });
        outline.LeastSizeInPixels = LeastHealthBarInPixels + 2 * LeastHealthBarFrameInPixels;
        outline.Transform.LocalScale = new Vector3(widthInM + 2 * HealthBarFrameInM, HealthBarHeightInM + 2 * HealthBarFrameInM, 1);
        FillImage fill = healthBar.AddChild("Fill").AddComponent(
            new FillImage(Bar) { Tint = Health, SortingLayer = SortingLayers.SIGNS, SortingOrder = 1, LeastSizeInPixels = LeastHealthBarInPixels });
        fill.Transform.LocalScale = new Vector3(widthInM, HealthBarHeightInM, 1);
        SpriteRenderer variantIcon = healthBar.AddChild("VariantIcon", new Vector2((-widthInM - VariantIconSizeInM) / 2 - HealthBarFrameInM, 0))
            .AddComponent(new SpriteRenderer { SortingLayer = SortingLayers.SIGNS });
        return healthBar.AddComponent(new HealthBarController(outline, fill, variantIcon)
        {
            HideWhenFull = true,
            ManualOffset = isFixed ? place : null,
        });
    }
}
