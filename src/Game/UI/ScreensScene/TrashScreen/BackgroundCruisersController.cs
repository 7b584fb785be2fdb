using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.TrashScreen;

/// <summary>The two cruisers that lie behind the taunting captains, each in its body kit.</summary>
public sealed class BackgroundCruisersController : SceneComponent
{
    public required IHullPicture PlayerCruiserImage { get; init; }

    public required IHullPicture EnemyCruiserImage { get; init; }

    /// <summary>From where a hull's settings put the player's cruiser to where that is in the scenery.</summary>
    public required Matrix3x2 ToScenery { get; init; }

    /// <summary>Nothing, and so the bare hull, for an index that names no body kit with a picture.</summary>
    public static Bodykit? ResolveBodykit(int bodykitIndex) => DisplayCatalogProvider.GetBodykit(bodykitIndex) is { Sprite: not null }
        ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykitIndex))
        : null;

    public void Initialise(HullKey playerHull, HullKey enemyHull)
    {
        GameModel game = DataProvider.GameModel;
        PlayerCruiserImage.Show(playerHull, ResolveBodykit(game.PlayerLoadout.SelectedBodykit));
        PlayerCruiserImage.MoveTo(FindPlace(playerHull));
        EnemyCruiserImage.Show(enemyHull, ResolveBodykit(game.ID_Bodykit_AIbot));
        EnemyCruiserImage.MoveTo(FindPlace(enemyHull) * new Vector2(-1, 1));
    }

    private Vector2 FindPlace(HullKey hull) => Vector2.Transform(PrefabFactory.GetCruiserPrefab(hull).TrashTalkScreenPosition, ToScenery);
}
