using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Ships;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Cruisers.Slots;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;
using Ironwake.UI;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds a cruiser from its row.</summary>
public static class HullRecipe
{
    // Enemy ships stop before the bow, and the area reaches over all that swims.
    private const float BlockerLengthInM = 3;
    private const float BlockerHeightInM = 6;

    private const int PaintworkOrder = 1;
    private const int LightsOrder = 2;

    private static readonly Vector2 WindowSize = new(0.14f, 0.09f);

    public static SceneObject Build(string name, HullRow row, HullLook look, Template deathTemplate)
    {
        SceneObject hull = new(name);
        FogOfWar fog = FogRecipe.Build(row, look.Silhouette);
        AddPicture(hull, look, fog);
        AddPaintwork(hull);
        AddLights(hull, row, look);
        foreach (Rect area in row.Boxes.Select(row.FindArea))
            hull.AddComponent(new BoxShape(area.Size, area.Centre));
        hull.AddComponent(new ClickHandlerWrapper());
        hull.AddComponent(CreateCruiser(hull, row, deathTemplate.Root.GetRequiredComponent<CruiserDeathExplosion>()));

        SceneObject slots = hull.AddChild("Slots");
        slots.AddComponent(new SlotWrapperController());
        foreach (SlotSettings slot in row.Slots)
            slots.AddChild(SlotRecipe.Build(slot, row.FindPlace(slot.XInM, slot.YInM)));

        hull.AddChild(fog.SceneObject);
        AddShipBlocker(hull, row);
        AddSounds(hull);
        return hull;
    }

    /// <summary>Adds the silhouette and its mirror image in the water.</summary>
    internal static SpriteRenderer AddPicture(SceneObject carrier, HullLook look, FogOfWar? fog = null)
    {
        SpriteRenderer renderer = carrier.AddSilhouette(look.Silhouette, SortingLayers.HULLS);
        WaterMirror.AddTo(renderer, fog: fog);
        return renderer;
    }

    /// <summary>Adds the place for a body kit's paint, which keeps its colours while the silhouette is tinted.</summary>
    internal static SpriteRenderer AddPaintwork(SceneObject carrier) =>
        carrier.AddChild(Cruiser.PaintworkName).AddComponent(
            new SpriteRenderer { SortingLayer = SortingLayers.HULLS, SortingOrder = PaintworkOrder });

    private static Cruiser CreateCruiser(SceneObject hull, HullRow row, CruiserDeathExplosion death) => row.HullType switch
    {
        HullType.Dozizired => new Dozizired(row) { DeathPrefab = death },
        HullType.ManOfWarBoss => BossRecipe.CreateManOfWar(hull, row, death),
        HullType.DerivozaBoss => BossRecipe.CreateDerivoza(hull, row, death),
        _ => new Cruiser(row) { DeathPrefab = death },
    };

    internal static void AddLights(SceneObject hull, HullRow row, HullLook look)
    {
        SceneObject lights = hull.AddChild("Lights");
        IEnumerable<LightRow> windows = row.Lamps.Select(lamp => lamp with { WidthInM = WindowSize.X, HeightInM = WindowSize.Y });
        lights.AddLights([.. windows], row.FindPlace(0, 0), SortingLayers.HULLS);
        if (look.Lights is not null)
            lights.AddComponent(new SpriteRenderer(look.Lights) { SortingLayer = SortingLayers.HULLS, SortingOrder = LightsOrder });
    }

    private static Rect FindBounds(HullRow row) =>
        row.Boxes.Select(row.FindArea).Aggregate((all, area) => all.Union(area));

    private static void AddShipBlocker(SceneObject hull, HullRow row)
    {
        float bow = row.BowXInM ?? FindBounds(row).Max.X;
        SceneObject blocker = hull.AddChild("ShipBlocker", row.FindPlace(bow + BlockerLengthInM / 2, 0));
        blocker.AddComponent(new BoxShape(new Vector2(BlockerLengthInM, BlockerHeightInM)));
        blocker.AddComponent(new TargetDetectorController());
        blocker.AddComponent(new EnemyShipBlockerInitialiser());
    }

    private static void AddSounds(SceneObject hull)
    {
        SceneObject unitReady = hull.AddChild("UnitReadySignal");
        unitReady.AddComponent(new UnitReadySignalInitialiser());
        unitReady.AddChild("NavalAudioSource").AddSound("Completed/ShipReadyWhoosh");
        unitReady.AddChild("AircraftAudioSource").AddSound("Completed/AircraftReadyWhoosh");

        SceneObject drones = hull.AddChild("DroneSoundFeedback");
        drones.AddComponent(new DroneSoundFeedbackInitialiser());
        drones.AddChild("AudioSource").AddSound("Engines/drones");
    }
}
