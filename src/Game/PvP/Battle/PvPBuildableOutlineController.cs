using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Battle;

/// <summary>Stands on a slot of the guest from the order until the building does, or for a moment if none comes.</summary>
public sealed class PvPBuildableOutlineController(Slot slot, SlotHighlighter slotHighlighter) : SceneComponent
{
    private const float LifetimeInS = 2;

    private readonly int _numOfPlacements = slot.NumOfPlacements;

    /// <summary>Shows and sounds a placement as the building itself would.</summary>
    public static void Show(Building template, Slot slot, SlotHighlighter slotHighlighter)
    {
        SpriteRenderer model = template.SceneObject.GetRequiredComponentInChildren<BuildableProgressController>().OutlineImage;
        SceneObject outline = GameHost.Current.Scenes.Active.Create($"{template.PrefabName}Outline");
        outline.Transform.Rotation = slot.Transform.Rotation;
        outline.Transform.Position2D =
            slot.BuildingPlacementPoint + slot.Transform.TransformDirection(model.Transform.Position2D - template.PuzzleRootPoint);
        outline.Transform.LocalScale = model.Transform.LocalScale;
        outline.AddComponent(new SpriteRenderer(model.Sprite) { Tint = Colour.Black, SortingLayer = model.SortingLayer, SortingOrder = model.SortingOrder });
        outline.AddComponent(new PvPBuildableOutlineController(slot, slotHighlighter));

        slot.ControlBuildingPlacementFeedback(active: true);
        if (template.PlacementSound is { } sound)
            FactoryProvider.Sound.UISoundPlayer.PlaySound(sound);
    }

    protected override void OnCreated() => CallAfter(LifetimeInS, GiveUp);

    protected override void OnFrame()
    {
        if (slot.NumOfPlacements != _numOfPlacements)
            SceneObject.Destroy();
    }

    /// <summary>The host has refused the order. If the building is still chosen, it can go here after all.</summary>
    private void GiveUp()
    {
        SceneObject.Destroy();
        slotHighlighter.HighlightAvailableSlotsCurrent();
    }
}
