using Ironwake.Content.Tests.Battles;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Content.Tests.Tools;

public sealed class CheatTests : BattleFixture
{
    [Fact]
    public void ACheaterBendsTheBattle()
    {
        Cheater cheater = StartWithCheater(isKept: true);
        int drones = Player.DroneManager.NumOfDrones;
        TimeIW.Instance.TimeScale = 2;

        cheater.AddBuilders();
        cheater.ShowNuke();
        cheater.SetSpeedVeryFast();
        cheater.TogglePause();
        Assert.Equal((drones + cheater.DroneBoostNumber, 0f), (Player.DroneManager.NumOfDrones, TimeIW.Instance.TimeScale));

        cheater.TogglePause();
        cheater.ToggleEnemyGodMode();
        cheater.Win();
        Assert.Equal((2f, false), (TimeIW.Instance.TimeScale, Enemy.IsDestroyed));

        cheater.ToggleEnemyGodMode();
        cheater.Win();
        Assert.True(Enemy.IsDestroyed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheKeysWorkOnlyWhereTheToolsAreKept(bool isKept)
    {
        Cheater cheater = StartWithCheater(isKept);
        SceneObject panel = God.SceneObject.AddChild("Buttons");
        Add(new KeyboardCheater(cheater) { IsKept = isKept });
        Add(new CheaterButtonsPanelToggler(panel) { IsKept = isKept });
        Add(new AreaDamageApplier(damage: 10, damageRadiusInM: 500, KeyCode.F5) { IsKept = isKept });
        Add(new RaycastFromCameraHelper { IsKept = isKept });

        foreach (KeyCode key in new[] { KeyCode.F3, KeyCode.F4, KeyCode.F5, KeyCode.C })
            new ScreenDriver(Host).Press(key);

        Assert.Equal((isKept, isKept, isKept), (!Host.Window.ShowsCursor, Enemy.Health < Enemy.MaxHealth, panel.Exists()));
        Assert.False(panel.Exists() && panel.IsActive);
    }

    private Cheater StartWithCheater(bool isKept)
    {
        StartWithoutOpponent();
        Cheater cheater = Add(new Cheater { IsKept = isKept });
        cheater.Initialise(Player, Enemy);
        return cheater;
    }

    private T Add<T>(T tool) where T : CheaterBase => God.SceneObject.AddChild(typeof(T).Name).AddComponent(tool);
}
