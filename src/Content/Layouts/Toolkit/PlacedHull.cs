using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The look of a cruiser in a <see cref="Place"/>, without any of its workings.</summary>
internal sealed class PlacedHull(SceneObject world, float unitsPerMetre, float length, bool facesLeft, bool isArmed) : IHullPicture
{
    /// <summary>A short hull isn't blown up to the full length, or its masts would leave the picture.</summary>
    private const float UsualLengthInM = 24;

    private const string GunName = "Gun";

    /// <summary>Before the hull, its paint and its lights.</summary>
    private const int PointedOutOrder = 10;

    /// <summary>Where a unit that is pointed out flies, from the bow's foot.</summary>
    private static readonly Vector2 FlightInM = new(-2.5f, 7);

    /// <summary>Where it floats, alongside.</summary>
    private static readonly Vector2 MooringInM = new(-7, -0.2f);

    private static readonly Dictionary<SlotType, BuildingKey[]> Armament = new()
    {
        [SlotType.Platform] = [StaticPrefabKeys.Buildings.Artillery, StaticPrefabKeys.Buildings.RocketLauncher],
        [SlotType.Deck] = [StaticPrefabKeys.Buildings.ShipTurret, StaticPrefabKeys.Buildings.AirTurret, StaticPrefabKeys.Buildings.SamSite],
    };

    private readonly SceneObject _berth = world.AddChild("Berth");
    private (HullKey? Hull, Bodykit? Bodykit, BuildableKey? Item) _wanted;
    private (HullKey? Hull, Bodykit? Bodykit, BuildableKey? Item) _shown;
    private SceneObject? _ship;

    /// <summary>Where its foremost artillery fires, in metres: the barrel ends in the upper right corner of that gun's picture.</summary>
    public Vector2 Muzzle => _ship?.GetChild(GunName).GetRequiredComponent<SpriteRenderer>().Bounds.Max ?? _berth.Transform.Position2D;

    public void Show(HullKey? hull, Bodykit? bodykit = null) => _wanted = (hull, bodykit, _wanted.Item);

    public void PointOut(BuildableKey? item) => _wanted.Item = item;

    public void MoveTo(Vector2 place) => _berth.Transform.LocalPosition = new Vector3(place / unitsPerMetre, 0);

    public void BuildIfChanged()
    {
        if (_wanted == _shown)
            return;

        _shown = _wanted;
        _ship?.DestroyNow();
        _ship = _shown.Hull is { } hull ? Build(HullContent.Read(hull.PrefabName), _shown.Bodykit) : null;
    }

    private static void Arm(SceneObject ship, HullRow row, SlotSettings? taken)
    {
        foreach ((SlotType type, BuildingKey[] guns) in Armament)
        {
            foreach ((int i, SlotSettings slot) in row.Slots.Where(slot => slot.Type == type).Index().Where(entry => entry.Item != taken))
                Stand(ship, PrefabFactory.GetBuildingWrapperPrefab(guns[i % guns.Length]).Buildable.Sprite!, row.FindPlace(slot.XInM, slot.YInM));
        }
    }

    private static SpriteRenderer Stand(SceneObject ship, Sprite picture, Vector2 place) => ship
        .AddChild(GunName, place - new Vector2(picture.Area.Centre.X, picture.Area.Y)).AddSilhouette(picture, SortingLayers.HULLS, sortingOrder: -1);

    private static void Highlight(SpriteRenderer item) => (item.Tint, item.SortingOrder) = (Theme.Red, PointedOutOrder);

    /// <returns>The slot that it takes.</returns>
    private static SlotSettings? AddPointedOut(SceneObject ship, HullRow row, HullLook look, BuildableKey? item)
    {
        if (item is UnitKey unit)
        {
            Vector2 bow = new(look.Silhouette.Area.Max.X, row.FindPlace(0, 0).Y);
            Highlight(Stand(
                ship, PrefabFactory.GetUnitWrapperPrefab(unit).Buildable.Sprite!, bow + (unit.UnitCategory == UnitCategory.Naval ? MooringInM : FlightInM)));
        }

        if (item is not BuildingKey key)
            return null;

        IBuilding building = PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;
        if (row.Slots.Where(slot => slot.Type == building.SlotSpecification.SlotType).MaxBy(slot => slot.XInM) is not { } foremost)
            return null;

        Highlight(Stand(ship, building.Sprite!, row.FindPlace(foremost.XInM, foremost.YInM)));
        return foremost;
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
        SlotSettings? taken = AddPointedOut(ship, row, look, _shown.Item);
        if (isArmed)
            Arm(ship, row, taken);
        return ship;
    }
}
