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

    /// <summary>Makes a mark for the end of a wave.</summary>
    public required Func<RectTransform> AddWaveMark { get; init; }

    public required SceneObject BossHealthBar { get; init; }

    public void Initialise(GauntletBattleDirector director)
    {
        _director = director;
        for (int wave = 1; wave < director.WaveDirector.TotalWaves; wave++)
            PutAt(AddWaveMark(), (float)wave / director.WaveDirector.TotalWaves);
        Refresh();
    }

    public void Refresh()
    {
        SceneObject.IsActive = _director.TimelineVisible;
        BossHealthBar.IsActive = !_director.TimelineVisible;
        Fill.FillAmount = _director.Progress01;
        PutAt(Marker, _director.Progress01);
    }

    // With the pivot at the same share as the anchor, an end of the mark meets the same end of the track.
    private static void PutAt(RectTransform mark, float share)
    {
        Vector2 place = mark.AnchorMin with { X = share };
        mark.SetAnchors(place, place);
        mark.Pivot = mark.Pivot with { X = share };
    }
}
