using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP;

/// <summary>What both matchmaking screens show: the arena, the player's captain and cruiser, and the opponent once there is one.</summary>
public sealed class MatchStage : SceneComponent
{
    public required IScenery Scenery { get; init; }

    public required Label ArenaName { get; init; }

    public required SceneObject ContainerCaptain { get; init; }

    /// <summary>The player at this device while they search, and then the host.</summary>
    public required MatchPlayerPanel Left { get; init; }

    public required MatchPlayerPanel Right { get; init; }

    /// <summary>One for each <see cref="ConnectionQuality"/>.</summary>
    public required IReadOnlyList<SceneObject> QualityMarks { get; init; }

    /// <summary>Shows the player alone in the arena.</summary>
    public void Open(int arenaIndex)
    {
        SetArenaBackground(arenaIndex);
        ShowQuality(ConnectionQuality.HIGH);
        Left.ShowLocalPlayer();
        ContainerCaptain.AddChild(PrefabFactory.Copy(PrefabFactory.GetCaptainExo(DataProvider.GameModel.PlayerLoadout.CurrentCaptain)).SceneObject);
    }

    /// <summary>An index that is no arena's changes nothing.</summary>
    public void SetArenaBackground(int arenaIndex)
    {
        if (!ArenaFacts.IsIndex(arenaIndex))
            return;

        Scenery.ShowArena(arenaIndex);
        ArenaName.Text = ArenaFacts.NameOf(arenaIndex);
    }

    public void ShowQuality(ConnectionQuality quality)
    {
        for (int i = 0; i < QualityMarks.Count; i++)
            QualityMarks[i].IsActive = i == (int)quality;
    }

    /// <summary>Both devices show the host on the left, as the battle will.</summary>
    public void ShowMatch(SynchedServerData record)
    {
        SetArenaBackground((int)record.Map.Value);
        Left.Show(record.PlayerA);
        Right.Show(record.PlayerB);
    }

    public void Cheer() => ContainerCaptain.GetComponentInChildren<Animator>()?.SetTrigger("happy");
}

/// <summary>How good the way to the relay is, as the matchmaking screens show it.</summary>
public enum ConnectionQuality
{
    DEAD = 0,
    LOW = 1,
    MID = 2,
    HIGH = 3,
}

/// <summary>One of the two players before a match: name, rank and cruiser on a plate, and the cruiser in the water below.</summary>
public sealed class MatchPlayerPanel : SceneComponent
{
    /// <summary>What the plate shows while nobody has been found.</summary>
    public required SceneObject Unknown { get; init; }

    /// <summary>All that it shows of a player.</summary>
    public required SceneObject Known { get; init; }

    public required Label PlayerName { get; init; }

    public required Label RankName { get; init; }

    public required Image RankImage { get; init; }

    public required Label CruiserName { get; init; }

    public required Image CruiserImage { get; init; }

    public required IHullPicture Hull { get; init; }

    public static Sprite? ResolveMatchmakingHullSprite(HullKey hull)
    {
        DisplayCatalogProvider.EnsureLoaded();
        return (DisplayCatalogProvider.GetHull(hull.PrefabPath) ?? DisplayCatalogProvider.GetHullByPrefabName(hull.PrefabName))?.Sprite
            ?? (PrefabCache.TryGetCruiser(hull, out var cruiser) ? cruiser.Sprite : null);
    }

    public void ShowLocalPlayer()
    {
        GameModel game = DataProvider.GameModel;
        Show(game.PlayerName, game.LifetimeDestructionScore, game.PlayerLoadout.Hull, game.PlayerLoadout.SelectedBodykit);
    }

    /// <summary>A player without a name isn't in the record yet.</summary>
    public void Show(MatchPlayerData player)
    {
        string name = player.Name.Value;
        if (name.Length > 0 && StaticPrefabKeys.Hulls.GetFirstKeyForHullType((HullType)player.CruiserID.Value) is { } hull)
            Show(name, player.Score.Value, hull, player.Bodykit.Value);
    }

    public void Show(string name, long score, HullKey hull, int bodykitIndex)
    {
        LocTable texts = LocTableCache.CommonTable;
        int rank = DestructionRanker.CalculateRank(score);
        PlayerName.Text = name;
        RankName.Text = texts.GetString($"Rank{rank}");
        RankImage.Sprite = GameHost.Current.Assets.Load<Sprite>(DestructionRanker.GetBadgeAddress(rank));

        Bodykit? bodykit = HullPictureExtensions.FindBodykit(hull, bodykitIndex);
        CruiserName.Text = texts.GetString(
            bodykit is null ? $"Cruisers/{StaticPrefabKeys.Hulls.GetHullType(hull)}Name" : StaticData.Bodykits[bodykitIndex].NameStringKeyBase);
        CruiserImage.Sprite = bodykit?.BodykitImage ?? ResolveMatchmakingHullSprite(hull);
        Hull.Show(hull, bodykit);
        Unknown.IsActive = false;
        Known.IsActive = true;
    }
}
