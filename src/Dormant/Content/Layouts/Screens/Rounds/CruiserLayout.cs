using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>A run's cruiser at anchor, with what mending or replacing it costs.</summary>
internal static class CruiserLayout
{
    public static GauntletCruiserScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = BetweenRoundsLayout.AddScreen(parent, "CruiserScreen", "UI/Rounds/Cruiser", "Cruiser");
        Place place = frame.AddPlace(Skies.Dusk, new PlaceView { Light = (-200, 600, 420), Skyline = "Wreckyards" });

        Image panel = frame.Side.AddColumnPanel("Details").Sized(Theme.SideColumnWidth, 0).Pin(Anchor.Bottom);
        Label name = panel.AddText("HullName", Theme.ItemName);
        Label health = new StatRow(panel, "Health", TextKey.Common("Stats/Health"), "Health").AddValue();
        (CanvasGroupButton repair, Label repairCost) =
            panel.AddPanelButton(new CanvasGroupButton(), "RepairButton", "UI/Rounds/Repair", "Repair").WithPrice();
        (CanvasGroupButton buy, Label hullCost) =
            panel.AddPanelButton(new CanvasGroupButton(), "BuyHullButton", "UI/Shop/Buy", "Cruiser").WithPrice();

        return frame.Attach(new GauntletCruiserScreenController
        {
            HullPicture = place.AddHull(null, x: -260, length: 1120, isArmed: true),
            HullNameLabel = name,
            HpLabel = health,
            RepairButton = repair,
            RepairCostLabel = repairCost,
            BuyHullButton = buy,
            BuyHullCostLabel = hullCost,
            NextButton = frame.AddPrimary(new CanvasGroupButton(), "NextButton", "UI/Rounds/Next", "Play"),
        });
    }
}
