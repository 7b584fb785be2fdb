using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The look of a cruiser in a <see cref="Place"/>, without any of its workings.</summary>
internal sealed class PlacedHull(SceneObject world, float unitsPerMetre, float length, bool facesLeft, bool isArmed) : IHullPicture
{
    /// <summary>A short hull isn't blown up to the full length, or its masts would leave the picture.</summary>
    private const float UsualLengthInM = 24;

    private static readonly Dictionary<SlotType, BuildingKey[]> Armament = new()
    {
        [SlotType.Platform] = [StaticPrefabKeys.Buildings.Artillery, StaticPrefabKeys.Buildings.RocketLauncher],
        [SlotType.Deck] = [StaticPrefabKeys.Buildings.ShipTurret, StaticPrefabKeys.Buildings.AirTurret, StaticPrefabKeys.Buildings.SamSite],
    };

    private readonly SceneObject _berth = world.AddChild("Berth");
    private (HullKey? Hull, Bodykit? Bodykit) _wanted;
    private (HullKey? Hull, Bodykit? Bodykit) _shown;
    private SceneObject? _ship;

    public void Show(HullKey? hull, Bodykit? bodykit = null) => _wanted = (hull, bodykit);

    public void MoveTo(Vector2 place) => _berth.Transform.LocalPosition = new Vector3(place / unitsPerMetre, 0);

    public void BuildIfChanged()
    {
        if (_wanted == _shown)
            return;

        _shown = _wanted;
        _ship?.DestroyNow();
        _ship = _shown.Hull is { } hull ? Build(HullContent.Read(hull.PrefabName), _shown.Bodykit) : null;
    }

    private static void Arm(SceneObject ship, HullRow row)
    {
        foreach ((SlotType type, BuildingKey[] guns) in Armament)
        {
            foreach ((int i, SlotSettings slot) in row.Slots.Where(slot => slot.Type == type).Index())
            {
                Sprite picture = PrefabFactory.GetBuildingWrapperPrefab(guns[i % guns.Length]).Buildable.Sprite!;
                Vector2 foot = new(picture.Area.Centre.X, picture.Area.Y);
                ship.AddChild("Gun", row.FindPlace(slot.XInM, slot.YInM) - foot).AddSilhouette(picture, SortingLayers.HULLS, sortingOrder: -1);
            }
        }
    }

    private SceneObject Build(HullRow row, Bodykit? bodykit)
    {
        HullLook look = new(row);
        float scale = length / unitsPerMetre / Math.Max(UsualLengthInM, look.Silhouette.Size.X);
        SceneObject ship = _berth.AddChild("Hull", new Vector2(0, Backdrop.SeaLevel - scale * row.FindPlace(0, 0).Y));
        ship.Transform.LocalScale = new Vector3(scale, scale, 1);
        ship.Transform.LocalRotation = new Rotation(0, facesLeft);

        HullRecipe.AddPicture(ship, look).Sprite = bodykit?.BodykitImage ?? look.Silhouette;
        HullRecipe.AddPaintwork(ship).Sprite = bodykit?.Paintwork;
        HullRecipe.AddLights(ship, row, look);
        if (isArmed)
            Arm(ship, row);
        return ship;
    }
}
