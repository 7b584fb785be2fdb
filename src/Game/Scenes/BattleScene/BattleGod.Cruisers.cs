using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene;

// The two cruisers, and the camera that frames them.
public abstract partial class BattleGod
{
    public required CameraInitialiser CameraInitialiser { get; init; }

    public Cruiser PlayerCruiser { get; private set; } = null!;

    public Cruiser EnemyCruiser { get; private set; } = null!;

    public CameraComponents CameraComponents { get; private set; } = null!;

    /// <summary>Holds the target that the player has chosen.</summary>
    public IUserChosenTargetHelper TargetHelper { get; private set; } = null!;

    /// <summary>Fills the battle's services, makes both cruisers and initialises the player's.</summary>
    /// <returns>The factory that is still to initialise the enemy's.</returns>
    protected CruiserFactory CreateCruisers(IPlayerOrders orders, IBattleStatistics? statistics)
    {
        FactoryProvider.Initialise(Components, Settings, Role, orders, statistics);
        PrefabFactory.UIManager = UIManager = SceneHelper.CreateUIManager();
        PrefabFactory.CreatePools();

        CruiserFactory factory = CreateCruiserFactory();
        PlayerCruiser = factory.CreatePlayerCruiser();
        EnemyCruiser = factory.CreateAICruiser(SceneHelper.GetAiCruiserKey());
        CreateCamera();

        UserChosenTargetManager playerTargets = new();
        factory.InitialisePlayerCruiser(PlayerCruiser, EnemyCruiser, CameraComponents.CameraFocuser, playerTargets);
        TargetHelper = SceneHelper.CreateUserChosenTargetHelper(
            playerTargets, FactoryProvider.Sound.PrioritisedSoundPlayer, Components.TargetIndicator);
        return factory;
    }

    protected virtual CruiserFactory CreateCruiserFactory() => new(SceneHelper, UIManager, DataProvider.GameModel);

    protected virtual void UpdateCamera()
    {
        if (!ApplicationModel.IsTutorial)
            CameraComponents.UpdateCamera();
    }

    private void CreateCamera()
    {
        CameraComponents = CameraInitialiser.Initialise(
            Settings,
            PlayerCruiser,
            EnemyCruiser,
            Permitters,
            Components.UpdaterProvider.SwitchableUpdater,
            FactoryProvider.Sound.UISoundPlayer);
        CameraComponents.CameraFocuser.FocusOnCruiser(PlayerCruiser);
        GameHost.Current.Screen.Resized += UpdateCamera;
    }
}
