using Ironwake.AI;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.Cameras;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene;

// The two cruisers, and the opponent who commands one of them.
public sealed partial class BattleSceneGod
{
    private readonly DirectOrders _orders = new();

    public Cruiser AICruiser => EnemyCruiser;

    public string EnemyCaptainName { get; private set; } = "";

    /// <summary>Whether the computer commands its cruiser. It can be changed until the first frame.</summary>
    public bool HasOpponent { get; set; } = true;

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
        CruiserFactory factory = CreateCruisers(_orders, statistics: this);
        EnemyCruiserSprite = AICruiser.Sprite;
        EnemyCruiserName = AICruiser.Name;
        factory.InitialiseAICruiser(PlayerCruiser, AICruiser, CameraComponents.CameraFocuser, CreateAITargetManager());
        _orders.TakeCommand(PlayerCruiser, SceneHelper.GetPlayerLoadout(), TargetHelper);

        // Before anything takes a share of a boss's health for its threshold.
        if (!AICruiser.IsCruiser)
            AICruiser.AdjustStatsByDifficulty(Settings.AIDifficulty);
        _gauntletHelper?.TuneCruisers(PlayerCruiser, AICruiser);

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

    private async Task IdentifyEnemyAsync()
    {
        EnemyCaptainName = await SceneHelper.GetEnemyNameAsync(Setting.Num);
        Log.Information($"Enemy name before instantiating: {EnemyCaptainName}");
        await PrefabFactory.GetCaptainExoAsync(Setting.EnemyCaptain);
        await PrefabFactory.GetCaptainExoAsync(DataProvider.GameModel.PlayerLoadout.CurrentCaptain);
    }

    private void CreateOpponent()
    {
        int levelNum = ApplicationModel.Mode == GameMode.SideQuest ? Setting.Num : ApplicationModel.SelectedLevel;
        AI = HasOpponent ? SceneHelper.CreateAI(AICruiser, PlayerCruiser, levelNum) : new DummyManagedDisposable();
    }
}
