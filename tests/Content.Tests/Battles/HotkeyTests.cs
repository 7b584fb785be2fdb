using System.Reflection;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Hotkeys;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>The keyboard in a real battle.</summary>
public sealed class HotkeyTests : BattleFixture
{
    private readonly ScreenDriver _player;

    public HotkeyTests() => _player = new ScreenDriver(Host);

    private static HotkeysModel Keys => DataProvider.GameModel.Hotkeys;

    private static float Speed => TimeIW.Instance.TimeScale;

    [Fact]
    public void EachKeyOfTheSavedGameIsOneHotkey()
    {
        PropertyInfo[] bindings = typeof(HotkeysModel).GetProperties();
        foreach ((int i, PropertyInfo binding) in bindings.Index())
            binding.SetValue(Keys, (KeyCode)i);

        Assert.Equal(Enumerable.Range(0, bindings.Length), Enum.GetValues<Hotkey>().Select(hotkey => (int)Keys.FindKey(hotkey)));
    }

    [Theory]
    [InlineData(Faction.Blues)]
    [InlineData(Faction.Reds)]
    public void TheSameKeysPressTheButtonsOfWhicheverMenuIsOpen(Faction side)
    {
        Role = BattleRole.Lone with { OwnFaction = side };
        StartWithoutOpponent();
        _player.Wait(2);
        Loadout loadout = DataProvider.GameModel.PlayerLoadout;

        _player.Press(KeyCode.W);
        Assert.Null(Player.SelectedBuildingPrefab);

        Press(KeyCode.S, KeyCode.T, KeyCode.W);
        Assert.Equal(loadout.Buildings.GetSelected(BuildingCategory.Defence)[1].PrefabName, Player.SelectedBuildingPrefab!.Buildable.PrefabName);
        Press(KeyCode.S, KeyCode.Q);
        Assert.Null(God.UIManager.ShownItem);

        IFactory factory = (IFactory)Build(Player, Buildings.NavalFactory);
        _player.Click(factory.StageObject);
        _player.Press(KeyCode.Q);
        Assert.Equal(Units.AttackBoat.PrefabName, factory.UnitWrapper!.Buildable.PrefabName);

        foreach ((KeyCode key, float x) in (ReadOnlySpan<(KeyCode, float)>)[(Keys.EnemyCruiser, 35), (Keys.Overview, 0), (Keys.PlayerCruiser, -35)])
        {
            _player.Press(key);
            _player.Wait(3);
            Assert.InRange(God.CameraComponents.MainCamera.Position.X, x - 6, x + 6);
        }
    }

    [Fact]
    public void TheMenuTakesTheSpeedKeysAwayUntilEscapeClosesIt()
    {
        Keys.ToggleSpeed = KeyCode.P;
        StartWithoutOpponent();
        (KeyCode Key, float Speed)[] presses =
        [
            (KeyCode.Alpha1, 0.5f), (KeyCode.Alpha3, 2), (KeyCode.P, 0), (KeyCode.P, 1), (KeyCode.Alpha3, 2),
            (KeyCode.Escape, 0), (KeyCode.Alpha2, 0), (KeyCode.Escape, 2), (KeyCode.Alpha2, 1),
        ];

        foreach ((KeyCode key, float speed) in presses)
        {
            _player.Press(key);
            Assert.Equal((key, speed), (key, Speed));
        }
    }

    private void Press(params KeyCode[] keys) => Array.ForEach(keys, _player.Press);
}
