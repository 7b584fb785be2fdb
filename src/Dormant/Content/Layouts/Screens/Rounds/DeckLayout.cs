using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The plain view of a run's deck.</summary>
internal static class DeckLayout
{
    public static GauntletDeckScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = BetweenRoundsLayout.AddScreen(parent, "DeckScreen", "UI/Rounds/Deck", "Chevrons2");
        frame.AddPlace(Skies.Dusk, SortLayout.View).AddHull(GauntletConstants.StartingHull, x: -260, length: 560, isArmed: true);

        Image panel = frame.Side.AddColumnPanel("Informator").Sized(Theme.SideColumnWidth, 0).Pin(Anchor.Bottom);
        panel.AddText("Heading", "UI/Rounds/ChosenCard", Theme.Caption.Minor());
        return frame.Attach(new GauntletDeckScreenController
        {
            CardStrip = CardLayouts.AddDeck(frame.Main, hasTickBoxes: false),
            InformatorTitle = panel.AddText("CardName", Theme.ItemName.Shrinking()).Sized(0, Theme.ButtonHeight),
            SetOpeningButton = panel.AddPanelButton(new CanvasGroupButton(), "SetOpeningButton", "UI/Rounds/Select", "Plus"),
            SellButton = panel.AddPanelButton(new CanvasGroupButton(), "SellButton", "UI/Rounds/Sell", "Credits"),
            NextButton = frame.AddPrimary(new CanvasGroupButton(), "NextButton", "UI/Rounds/Next", "Play"),
        });
    }
}
