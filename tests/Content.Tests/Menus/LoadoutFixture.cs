using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.UI.ScreensScene.LoadoutScreen;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The whole game, with a player who has been to sea and knows the way to the loadout.</summary>
public abstract class LoadoutFixture : MenusFixture
{
    protected LoadoutFixture() => CompleteLevels(1);

    protected static HullKey Trident => StaticPrefabKeys.Hulls.Trident;

    protected static HullKey Raptor => StaticPrefabKeys.Hulls.Raptor;

    protected static Loadout Loadout => Game.PlayerLoadout;

    protected static InfiniteLoadoutScreenController Screen => (InfiniteLoadoutScreenController)Menus.CurrentScreen!;

    /// <summary>In the order in which the arrows offer them.</summary>
    protected static BodykitData[] BodykitsOf(HullKey hull) =>
        [.. StaticData.Bodykits.Where(bodykit => bodykit.CruiserType == StaticPrefabKeys.Hulls.GetHullType(hull))];

    protected static void UnlockEverything()
    {
        StaticData.HullKeys.ToList().ForEach(Game.AddUnlockedHull);
        StaticData.BuildingKeys.ToList().ForEach(Game.AddUnlockedBuilding);
        StaticData.UnitKeys.ToList().ForEach(Game.AddUnlockedUnit);
    }

    protected void StartInTheLoadout()
    {
        StartGame();
        OpenLoadout();
    }

    protected void OpenLoadout(string tab = "LoadoutTab")
    {
        Menus.GotoHubScreen();
        Player.Click(tab);
        Player.WaitFor("CruisersTab");
    }

    /// <summary>Clicks one after the other, and gives what each loads time to come.</summary>
    protected void Click(params string[] ids)
    {
        foreach (string id in ids)
        {
            Player.Click(id);
            Player.Wait(0.1f);
        }
    }
}
