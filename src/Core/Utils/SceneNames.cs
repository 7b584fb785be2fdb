namespace Ironwake.Utils;

/// <summary>The names under which the scenes are loaded.</summary>
public static class SceneNames
{
    public const string LANDING_SCENE = "LandingScene";
    public const string LOADING_SCENE = "LoadingScene";
    public const string BATTLE_SCENE = "BattleScene";
    public const string SCREENS_SCENE = "ScreensScene";
    public const string CREDITS_SCENE = "LonelyCreditsScene";
    public const string CUTSCENE_SCENE = "DerivozaCutscene";
    public const string END_CUTSCENE_SCENE = "EndCutscene";
    public const string DESTRUCTION_SCENE = "DestructionScene";
    public const string STAGE_INTERSTITIAL_SCENE = "StageInterstitialScene";
    public const string PvP_BATTLE_SCENE = "PvPBattleScene";
    public const string PvP_DESTRUCTION_SCENE = "PvPDestructionScene";
    public const string PvP_INITIALIZE_SCENE = "PvPInitializeScene";
    public const string PRIVATE_PVP_INITIALIZER_SCENE = "PrivatePVPInitializer";
    public const string LOADOUT_SCENE = "LoadoutScene";
    public const string MAP_SCENE = "MapScene";
    public const string GAUNTLET_INTERSTITIAL_SCENE = "GauntletInterstitialScene";
}
