using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.PvP.Matchplay;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;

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
