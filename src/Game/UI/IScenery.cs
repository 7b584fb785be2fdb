using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

/// <summary>The sky and sea behind a screen, or on a card.</summary>
public interface IScenery
{
    /// <param name="skyName">As a level names it.</param>
    /// <param name="skyline">The picture on the horizon; nothing for an open one.</param>
    void ShowSky(string skyName, string? skyline = null);
}

/// <summary>A cruiser that lies in the water of a scenery.</summary>
public interface IHullPicture
{
    /// <param name="hull">Nothing for empty water.</param>
    void Show(HullKey? hull, Bodykit? bodykit = null);

    /// <summary>Shows a building in red on a slot that fits it, or a unit beside the hull.</summary>
    /// <param name="item">Nothing for the cruiser alone.</param>
    void PointOut(BuildableKey? item);

    /// <param name="place">In units of the design: from the middle, and up from the water.</param>
    void MoveTo(Vector2 place);
}

public static class HullPictureExtensions
{
    /// <summary>Shows the hull plain if the number isn't that of one of its body kits.</summary>
    public static void ShowWearing(this IHullPicture picture, HullKey hull, int bodykitIndex) =>
        picture.Show(hull, FindBodykit(hull, bodykitIndex));

    /// <summary>Shows the paint of a body kit, to lie over its outline; nothing for a plain hull.</summary>
    public static void ShowPaint(this Image paintwork, int bodykitIndex)
    {
        paintwork.Sprite = DisplayCatalogProvider.GetBodykit(bodykitIndex)?.Paintwork;
        paintwork.IsEnabled = paintwork.Sprite is not null;
    }

    /// <summary>The body kit with this number, if there is one and it fits the hull.</summary>
    public static Bodykit? FindBodykit(HullKey hull, int index) =>
        LoadoutCatalogLookup.TryGetBodykitHullType(index, out var hullType) && hullType == StaticPrefabKeys.Hulls.GetHullType(hull)
            ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(index))
            : null;
}

/// <summary>Keeps a cruiser of a scenery looking like the player's.</summary>
public sealed class PlayerHullPicture(IHullPicture picture) : SceneComponent
{
    private (HullKey? Hull, int Bodykit) _shown;

    /// <summary>The cruiser that the player has chosen for one battle; nothing for the one in the loadout.</summary>
    public HullKey? Hull { get; set; }

    protected override void OnShow()
    {
        Loadout loadout = DataProvider.GameModel.PlayerLoadout;
        HullKey hull = Hull ?? loadout.Hull;
        if (_shown == (hull, loadout.SelectedBodykit))
            return;

        _shown = (hull, loadout.SelectedBodykit);
        picture.ShowWearing(hull, loadout.SelectedBodykit);
    }
}
