using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>Shows how near the boss is, in the place of its health bar.</summary>
public sealed class GauntletTimeline : SceneComponent
{
    private GauntletBattleDirector _director = null!;

    public required Image Fill { get; init; }

    /// <summary>Slides along its parent, and never leaves it.</summary>
    public required RectTransform Marker { get; init; }

    public required SceneObject BossHealthBar { get; init; }

    public void Initialise(GauntletBattleDirector director)
    {
        _director = director;
        Refresh();
    }

    public void Refresh()
    {
        SceneObject.IsActive = _director.TimelineVisible;
        BossHealthBar.IsActive = !_director.TimelineVisible;
        float progress = Fill.FillAmount = _director.Progress01;

        // With the pivot at the same share as the anchor, an end of the marker meets the same end of the track.
        Vector2 place = Marker.AnchorMin with { X = progress };
        Marker.SetAnchors(place, place);
        Marker.Pivot = Marker.Pivot with { X = progress };
    }
}
