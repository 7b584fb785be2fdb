using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds the end of a cruiser: the effects of <c>Rows/CruiserDeath</c>, and a wreck that settles by the stern.</summary>
internal static class HullDeathRecipe
{
    private const string Folder = "CruiserDeath";

    /// <summary>The rows' places are those on a hull of this length.</summary>
    private const float UsualLengthInM = 24;

    private static readonly Lazy<EffectRow> Fires = new(() => ContentRows.Read<EffectRow>(Folder, nameof(Fires)));

    /// <summary>What tears a cruiser apart.</summary>
    public static EffectRow Blasts => field ??= ContentRows.Read<EffectRow>(Folder, nameof(Blasts));

    public static SceneObject Build(string name, HullRow row, HullLook look)
    {
        SceneObject death = new($"{name}Death");
        SceneObject wreck = death.AddChild("Wreck");
        SpriteRenderer wreckRenderer = HullRecipe.AddPicture(wreck, look);
        SpriteRenderer paintwork = HullRecipe.AddPaintwork(wreck);
        wreck.AddComponent(new Settling());

        float stretch = look.Silhouette.Size.X / UsualLengthInM;
        death.AddChild(nameof(Blasts), row.FindPlace(0, 0)).AddEffect(Stretch(Blasts, stretch));
        wreck.AddChild(nameof(Fires), row.FindPlace(0, 0)).AddEffect(Stretch(Fires.Value, stretch));
        death.AddComponent(new CruiserDeathExplosion
        {
            WreckRenderers = [wreckRenderer, paintwork],
            Wrecks = BodykitRecipe.FindWrecks(row.HullType),
        });
        return death;
    }

    private static EffectRow Stretch(EffectRow effect, float factor) => effect with
    {
        Parts = [.. effect.Parts.Select(part => part with { XInM = part.XInM * factor })],
        SeaLights = [.. effect.SeaLights.Select(light => light with { XInM = light.XInM * factor })],
    };
}
