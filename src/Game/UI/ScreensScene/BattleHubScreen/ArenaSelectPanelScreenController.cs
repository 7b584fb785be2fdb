using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.CoinBattleScreen;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Lets the player choose where to fight online.</summary>
// PENDING(issue 21): all of it.
public sealed class ArenaSelectPanelScreenController : ScreenController
{
    /// <summary>Whether the next online battle is one between friends.</summary>
    public static bool PrivateMatch { get; set; }

    /// <summary>How far the relays are, nearest first, as measured last. None if the measurement has failed.</summary>
    public static Task<List<RegionResult>>? LatencyCheck { get; set; }

    public static Task<List<RegionResult>> FetchLatencyByRegion() => OnlineServices.Current.Latency.Measure(IRegionLatency.RelayService);

    public void ResetBattleButtonState() { }

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, CoinBattleScreenController coinBattleController) =>
        Initialise(screensSceneGod);

    public void StartBattle() { }
}
