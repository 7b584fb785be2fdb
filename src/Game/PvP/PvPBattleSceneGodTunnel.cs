using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.PvP;

/// <summary>What the session and the two halves of an online battle tell each other. It outlives the scene.</summary>
// PENDING(issue 22): the component, and the figures of the battle's end.
public static class PvPBattleSceneGodTunnel
{
    /// <summary>The other device has gone while this one's link was sound. Cleared when an opponent is found.</summary>
    public static bool OpponentQuit { get; set; }

    public static HullType PlayerBCruiserType { get; set; }
}
