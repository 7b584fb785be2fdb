using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using NSubstitute;

namespace Ironwake.Content.Tests;

/// <summary>Trident and Raptor face each other, with all the services of a battle.</summary>
public abstract class CruiserFixture : ContentFixture
{
    protected UIManager UiManager { get; } = Substitute.For<UIManager>();

    protected SettingsModel Settings { get; } = new();

    protected DirectOrders Orders { get; } = new();

    protected IUserChosenTargetHelper Weapons { get; } = Substitute.For<IUserChosenTargetHelper>();

    protected Loadout Loadout { get; private set; } = null!;

    protected Cruiser Player { get; private set; } = null!;

    protected Cruiser Enemy { get; private set; } = null!;

    protected void Start(int bodykitId = BodykitData.None, HullKey? enemy = null, BattleRole? role = null)
    {
        Host.TakeMainThread();
        DataProvider.Initialise();
        FactoryProvider.Initialise(CreateComponents(), new SettingsManager(Settings, () => { }), role ?? BattleRole.Lone, Orders);
        PrefabFactory.UIManager = UiManager;

        GameModel game = StaticData.InitialGameModel;
        Loadout = game.PlayerLoadout;
        Loadout.SelectedBodykit = bodykitId;
        IBuildProgressCalculator calculator = Substitute.For<IBuildProgressCalculator>();
        calculator.CalculateBuildProgressInDroneS(null!, 0).ReturnsForAnyArgs(call => 8 * call.Arg<float>());
        IBattleSceneHelper helper = Substitute.For<IBattleSceneHelper>();
        helper.PlayerCruiser.Returns(StaticPrefabKeys.Hulls.Trident);
        helper.GetPlayerLoadout().Returns(Loadout);
        helper.CreatePlayerCruiserBuildProgressCalculator().Returns(calculator);
        helper.CreateHighlightableSlotFilter().Returns(new FreeSlotFilter());

        CruiserFactory factory = new(helper, UiManager, game);
        ICameraFocuser cameraFocuser = Substitute.For<ICameraFocuser>();
        Player = factory.CreatePlayerCruiser();
        Enemy = factory.CreateAICruiser(enemy ?? StaticPrefabKeys.Hulls.Raptor);
        factory.InitialisePlayerCruiser(Player, Enemy, cameraFocuser, new UserChosenTargetManager());
        factory.InitialiseAICruiser(Player, Enemy, cameraFocuser, new DummyUserChosenTargetManager());
        Orders.TakeCommand(Player, Loadout, Weapons);
    }

    /// <summary>With real updaters, so that weapons fire and ships look out.</summary>
    private IBattleSceneComponents CreateComponents()
    {
        SceneObject battle = Host.Scenes.Active.Create("Battle");
        UpdaterProvider updaters = UpdaterProvider.AddTo(battle);
        updaters.Initialise();

        IBattleSceneComponents components = Substitute.For<IBattleSceneComponents>();
        components.UpdaterProvider.Returns(updaters);
        return components;
    }
}
