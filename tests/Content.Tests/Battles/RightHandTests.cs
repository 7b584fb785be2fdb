using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Engine.Input;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class RightHandTests : BattleFixture
{
    [Fact]
    public void ThePlayerCanCommandTheCruiserOnTheRight()
    {
        Role = BattleRole.Lone with { OwnFaction = Faction.Reds };
        StartWithoutOpponent();
        Run(2);
        Assert.Equal(("Trident", Faction.Reds, false), (Player.Name, Player.Faction, Player.IsOnTheLeft()));
        AssertCameraIsAt(Player.Position);

        Slot utility = Player.SlotAccessor.GetFreeSlots(SlotType.Utility)[0];
        God.UIManager.SelectBuildingFromMenu(PrefabFactory.GetBuildingWrapperPrefab(Buildings.DroneStation));
        Tap(utility.SceneObject.GetChild("SlotImage").Transform.Position2D);
        RunUntil(() => Player.Status.NumOfDrones.Value > Player.NumOfDrones, seconds: 60);
        RunUntil(() => Player.Status.AreDronesIdle.Value, seconds: 1);

        IBuilding victim = Build(Enemy, Buildings.DroneStation);
        God.CameraComponents.CameraFocuser.FocusOnOverview();
        Run(2);
        Tap(victim.Position);
        Tap(victim.Position);
        Assert.True(God.Components.TargetIndicator.SceneObject.IsActive);
        BarrelController gun = Build(Player, Buildings.Artillery).StageObject.GetRequiredComponentInChildren<BarrelController>();
        RunUntil(() => gun.Target == victim, seconds: 1);

        Vector2 wreck = Enemy.Position;
        Enemy.Destroy();
        Run(5);
        AssertCameraIsAt(wreck);
        RunUntil(() => DataProvider.GameModel.LastBattleResult is { WasVictory: true }, seconds: 10);
    }

    [Fact]
    public void TheComputerCanWinFromTheLeft()
    {
        Role = BattleRole.Lone with { OwnFaction = Faction.Reds };
        Start();

        RunUntil(() => DataProvider.GameModel.LastBattleResult is { WasVictory: false }, seconds: 900);

        Assert.Equal(0, GameEndMonitor.GetTotalDestructionScore());
    }

    private void AssertCameraIsAt(Vector2 place) => Assert.InRange(God.CameraComponents.MainCamera.Position.X - place.X, -6, 6);

    private void Tap(Vector2 place)
    {
        Host.Input.ReportPointer(Host.Drawing.MainCamera!.WorldToScreen(place));
        foreach (bool isDown in (ReadOnlySpan<bool>)[false, true, false])
        {
            Host.Input.ReportButton(PointerButton.Primary, isDown);
            Host.Advance();
        }
    }
}
