using Ironwake.AI;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.UI.Cameras;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene;

// The two cruisers, the camera that frames them, and the opponent who commands one of them.
public sealed partial class BattleSceneGod
{
    private IUserChosenTargetHelper _targetHelper = null!;

    public required CameraInitialiser CameraInitialiser { get; init; }

    /// <summary>Which side is the player's. It can be changed until the first frame.</summary>
    public BattleRole Role { get; set; } = BattleRole.Lone;

    public Cruiser PlayerCruiser { get; private set; } = null!;

    public Cruiser AICruiser { get; private set; } = null!;

    public string EnemyCaptainName { get; private set; } = "";

    public CameraComponents CameraComponents { get; private set; } = null!;

    /// <summary>The opponent. Disposing of it leaves its cruiser without orders.</summary>
    public IManagedDisposable AI { get; private set; } = null!;

    public void ToggleEnemyGodMode(bool isInvincible)
    {
        if (isInvincible)
            AICruiser.MakeInvincible();
        else
            AICruiser.MakeDamagable();
    }

    private void CreateCruisersAndCamera()
    {
        DirectOrders orders = new();
        FactoryProvider.Initialise(Components, Settings, Role, orders, statistics: this);
        PrefabFactory.UIManager = UIManager;
        PrefabFactory.CreatePools();

        CruiserFactory factory = new(_helper, UIManager, DataProvider.GameModel);
        PlayerCruiser = factory.CreatePlayerCruiser();
        AICruiser = factory.CreateAICruiser(_helper.GetAiCruiserKey());
        EnemyCruiserSprite = AICruiser.Sprite;
        EnemyCruiserName = AICruiser.Name;

        CreateCamera();

        UserChosenTargetManager playerTargets = new();
        factory.InitialisePlayerCruiser(PlayerCruiser, AICruiser, CameraComponents.CameraFocuser, playerTargets);
        _targetHelper = _helper.CreateUserChosenTargetHelper(
            playerTargets, FactoryProvider.Sound.PrioritisedSoundPlayer, Components.TargetIndicator);
        factory.InitialiseAICruiser(PlayerCruiser, AICruiser, CameraComponents.CameraFocuser, CreateAITargetManager());
        orders.TakeCommand(PlayerCruiser, _helper.GetPlayerLoadout(), _targetHelper);

        // Before anything takes a share of a boss's health for its threshold.
        if (!AICruiser.IsCruiser)
            AICruiser.AdjustStatsByDifficulty(Settings.AIDifficulty);

        _ = new CruiserDeathManager(PlayerCruiser, AICruiser);
    }

    /// <summary>In skirmishes and coin battles the opponent marks targets, as the player does.</summary>
    private IUserChosenTargetManager CreateAITargetManager()
    {
        if (ApplicationModel.Mode is not (GameMode.Skirmish or GameMode.CoinBattle))
            return new DummyUserChosenTargetManager();

        UserChosenTargetManager targets = new();
        SceneObject.AddComponent<AIAttackSignalController>().Initialise(targets, PlayerCruiser);
        return targets;
    }

    private void CreateCamera()
    {
        CameraComponents = CameraInitialiser.Initialise(
            Settings,
            PlayerCruiser,
            AICruiser,
            _navigationPermitters,
            Components.UpdaterProvider.SwitchableUpdater,
            FactoryProvider.Sound.UISoundPlayer);
        CameraComponents.CameraFocuser.FocusOnCruiser(PlayerCruiser);
        GameHost.Current.Screen.Resized += UpdateCamera;
    }

    private void UpdateCamera()
    {
        if (!ApplicationModel.IsTutorial)
            CameraComponents.UpdateCamera();
    }

    private async Task IdentifyEnemyAsync()
    {
        EnemyCaptainName = await _helper.GetEnemyNameAsync(_setting.Num);
        Log.Information($"Enemy name before instantiating: {EnemyCaptainName}");
        await PrefabFactory.GetCaptainExoAsync(_setting.EnemyCaptain);
        await PrefabFactory.GetCaptainExoAsync(DataProvider.GameModel.PlayerLoadout.CurrentCaptain);
    }

    private void CreateOpponent()
    {
        int levelNum = ApplicationModel.Mode == GameMode.SideQuest ? _setting.Num : ApplicationModel.SelectedLevel;
        AI = _helper.CreateAI(AICruiser, PlayerCruiser, levelNum);
    }
}
