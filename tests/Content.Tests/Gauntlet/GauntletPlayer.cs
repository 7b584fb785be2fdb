using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.BattleScene.Gauntlet;

namespace Ironwake.Content.Tests.Gauntlet;

/// <summary>What a player does in a Gauntlet battle, with the real pointer.</summary>
internal static class GauntletPlayer
{
    private static BattleSceneGod God => BattleSceneGod.Instance!;

    /// <summary>Taps a card of the hand, and then the first slot that lights up.</summary>
    public static void PlaceCard(this ScreenDriver player, int handIndex)
    {
        player.Click($"GauntletCard_{handIndex}");
        Slot slot = God.PlayerCruiser.SlotAccessor.GetEverySlot().First(slot => slot is { IsVisible: true, IsFree: true });
        player.Click(slot.SceneObject.GetChild("SlotImage"));
    }

    /// <summary>Taps a crate, and clicks away whatever it held.</summary>
    public static void TakeCrate(this ScreenDriver player, int crateIndex)
    {
        GauntletLootDropView drop = God.GauntletUi!.Loot.DropView;
        player.WaitUntil(() => drop.IsSelectionOpen, "a crate can be chosen");
        player.Click(drop.Boxes[crateIndex].SceneObject);
        player.WaitUntil(
            () =>
            {
                GameHost.Current.ClickAt(Vector2.One);
                return !drop.IsShowing;
            },
            "the battle goes on");
    }
}
