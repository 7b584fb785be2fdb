using System.Text.Json;
using Ironwake.Content.Tests.Menus;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class DesignerSandboxTests : MenusFixture
{
    public DesignerSandboxTests()
    {
        DesignerSandbox.RememberChoice(DesignerSandbox.NoChoice, DesignerSandbox.NoChoice);
        RandomGenerator.Seed(1);
        CompleteLevels(2);
        Game.SelectedLevel = 3;
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        DataProvider.SaveGame();
    }

    private static Cruiser Left => BattleSceneGod.Instance!.PlayerCruiser;

    private static Cruiser Right => BattleSceneGod.Instance!.AICruiser;

    private static int NumOfSpawned =>
        new[] { Left, Right }.Sum(rig => rig.BuildingMonitor.AliveBuildings.Count + rig.UnitMonitor.AliveUnits.Count);

    [Fact]
    public void ADesignerChoosesSpawnsClearsAndFindsThePairAgain()
    {
        Open();
        Assert.Equal((LabelOf(Buildings.AirTurret), LabelOf(Units.Fighter)), (Player.TextOf("Friendly"), Player.TextOf("Enemy")));
        Player.Press(KeyCode.S);
        Player.Wait(1);
        Assert.False(Player.Shows("DefenceButton") || Player.Shows(Buildings.AirTurret.PrefabName));

        Player.Choose("Friendly", LabelOf(Units.Frigate));
        Player.Click("SpawnButton");
        Player.WaitUntil(() => Player.Sees("Frigate is in front of the left rig.") && Player.Sees("slot on the right rig."), "both stand");
        Assert.Equal(Buildings.ShipTurret.PrefabName, Assert.Single(Right.BuildingMonitor.AliveBuildings).PrefabName);

        Player.Click("ClearButton");
        Assert.Equal(("Cleared.", 0), (Player.TextOf("Status"), NumOfSpawned));

        BattleSceneGod first = BattleSceneGod.Instance!;
        Player.Click("MainMenuButton");
        Player.Click("RetryButton");
        Player.WaitUntil(() => !first.Exists() && Player.CanClick("SpawnButton"), "the sandbox is back", seconds: 20);
        Assert.Equal((LabelOf(Units.Frigate), LabelOf(Buildings.ShipTurret)), (Player.TextOf("Friendly"), Player.TextOf("Enemy")));
        Assert.Equal(1, Host.Clock.TimeScale.Value);
    }

    [Fact]
    public void EverythingFightsAndNothingOfItIsBookedToThePlayer()
    {
        string saved = DescribeSavedGame();
        Open();

        foreach (IPrefabKey key in DesignerSandbox.Catalog.Select(entry => entry.Key))
        {
            IPrefabKey enemy = Await(DesignerSandbox.SuggestEnemy(key));
            string outcome = Await(DesignerSandbox.Spawn(Left, Right, key, enemy));
            Assert.True(NumOfSpawned >= 2, outcome);
            Run(40);
            Assert.True(Left.Health == Left.MaxHealth && Right.Health == Right.MaxHealth, key.PrefabName);
        }

        Player.Click("MainMenuButton");
        Player.Click("EndGameButton");
        WaitForMenus();
        DataProvider.SaveGame();

        Assert.False(DesignerSandbox.IsActive);
        Assert.Equal(saved, DescribeSavedGame());
    }

    private static string LabelOf(IPrefabKey key) => DesignerSandbox.Catalog[DesignerSandbox.IndexOf(key)].Label;

    private static string DescribeSavedGame() => DataProvider.ReadSavedGame() is { } game
        ? JsonSerializer.Serialize((object?[])[game.Skirmish, game.SelectedLevel, game.Coins, game.Credits, game.LifetimeDestructionScore, game.LastBattleResult])
        : throw new InvalidOperationException("Nothing is saved.");

    private void Open()
    {
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(DesignerSandbox.SceneName).Forget("The sandbox");
        Player.WaitFor("SpawnButton", seconds: 20);
        Player.Wait(1);
    }

    private T Await<T>(Task<T> task)
    {
        RunUntil(() => task.IsCompleted, seconds: 5);
        return task.Result;
    }
}
