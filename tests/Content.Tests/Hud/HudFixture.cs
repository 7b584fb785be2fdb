using Ironwake.Buildables;
using Ironwake.Content.Tests.Battles;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.UI.BattleScene;

namespace Ironwake.Content.Tests.Hud;

/// <summary>A battle without an opponent, and a player at its display.</summary>
public abstract class HudFixture : BattleFixture
{
    /// <summary>The cover opens, or the camera comes to rest, and the next tap isn't half of a double click.</summary>
    protected const float SettlingTimeInS = 2;

    protected HudFixture() => Driver = new ScreenDriver(Host);

    protected static GameModel Game => DataProvider.GameModel;

    protected ScreenDriver Driver { get; }

    protected BattleHud Hud => God.Hud;

    protected IEnumerable<Slot> MarkedSlots => Player.SlotAccessor.GetEverySlot().Where(slot => slot.IsVisible);

    protected static SceneObject MarkerOf(Slot slot) => slot.SceneObject.GetChild("SlotImage");

    protected static void Unlock(params BuildingKey[] buildings)
    {
        foreach (BuildingKey building in buildings)
        {
            Game.AddUnlockedBuilding(building);
            Game.PlayerLoadout.AddBuilding(building);
        }
    }

    protected void Open(int level = 1)
    {
        StartWithoutOpponent(level);
        Driver.Wait(SettlingTimeInS);
    }

    protected void Tap(ITarget target)
    {
        Driver.Wait(SettlingTimeInS);
        Host.ClickAt(Host.Drawing.MainCamera!.WorldToScreen(target.Position));
    }
}
