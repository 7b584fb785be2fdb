using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Cruisers;

// The hull's picture, size and name. All shapes on the hull's own object count.
public partial class Cruiser
{
    /// <summary>The child that shows a body kit's paint.</summary>
    public const string PaintworkName = "Paintwork";

    /// <summary>Room over the highest slot for its marker, and for the display at the top of the screen.</summary>
    private const float SlotHeadroomInM = 2.3f;

    /// <summary>The colours of its body kit, if it wears one.</summary>
    public Sprite? Paintwork => SceneObject.FindChild(PaintworkName)?.GetComponent<SpriteRenderer>()?.Sprite;

    // Drones fly over the lower part of the hull, where the work is.
    private const float DroneAreaHeightShare = 0.8f;
    private const float DroneAreaDropShare = 0.25f;

    private SpriteRenderer _renderer = null!;
    private List<Shape> _shapes = [];
    private Vector2 _size;

    public string Name { get; private set; } = "";

    public string Description { get; private set; } = "";

    public Sprite? Sprite => _renderer.Sprite;

    /// <summary>The number of the skin that the cruiser wears.</summary>
    public int BodykitId { get; private set; } = BodykitData.None;

    public override Vector2 Size => _size;

    public override Vector2 DroneAreaSize => _size with { Y = DroneAreaHeightShare * _size.Y };

    public override Vector2 DroneAreaPosition => Position with { Y = Position.Y - DroneAreaDropShare * _size.Y };

    public override Colour Color
    {
        set => _renderer.Tint = value;
    }

    /// <summary>The colour that the sky gives the hull's fog.</summary>
    public Colour FogLight
    {
        set => _fog.Light = value;
    }

    /// <summary>The room in the world that the hull's shapes take.</summary>
    public Rect GetHullBounds()
    {
        Rect bounds = _shapes[0].Bounds;
        foreach (Shape shape in _shapes)
            bounds = bounds.Union(shape.Bounds);
        return bounds;
    }

    /// <summary>The hull and all its building places.</summary>
    public Rect GetCameraFocusBounds()
    {
        Rect bounds = GetHullBounds();
        foreach (Slot slot in _slotWrapperController.Slots)
            bounds = bounds.Union(Rect.FromCorners(slot.Position, slot.Position + new Vector2(0, SlotHeadroomInM)));
        return bounds;
    }

    public override HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory)
    {
        Rect bounds = GetCameraFocusBounds().Union(_renderer.Bounds);
        return highlightArgsFactory.CreateForInStageObject(bounds.Centre, bounds.Size);
    }

    private void InitialiseLook()
    {
        _renderer = SceneObject.GetRequiredComponent<SpriteRenderer>();
        _shapes = SceneObject.GetComponents<Shape>();
        if (_shapes.Count == 0)
            throw new InvalidOperationException($"The hull {SceneObject.Name} has no shape.");

        _size = GetHullBounds().Size;
        SetTexts($"Cruisers/{_settings.StringKeyBase}Name", $"Cruisers/{_settings.StringKeyBase}Description");
    }

    private async Task WearBodykitAsync(int bodykitId)
    {
        if (bodykitId == BodykitData.None || StaticData.Bodykits[bodykitId].CruiserType != _settings.HullType)
            return;

        Bodykit bodykit = await PrefabFactory.GetBodykitAsync(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykitId));
        if (!this.Exists())
            return;

        BodykitId = bodykitId;
        _renderer.Sprite = bodykit.BodykitImage;
        SceneObject.GetChild(PaintworkName).GetRequiredComponent<SpriteRenderer>().Sprite = bodykit.Paintwork;
        BodykitData texts = StaticData.Bodykits[bodykitId];
        SetTexts(texts.NameStringKeyBase, texts.DescriptionKeyBase);
    }

    private void SetTexts(string nameKey, string descriptionKey)
    {
        Name = LocTableCache.CommonTable.GetString(nameKey);
        Description = LocTableCache.CommonTable.GetString(descriptionKey);
    }
}
