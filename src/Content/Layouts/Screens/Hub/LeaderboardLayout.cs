using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>The leaderboard: the first player on a card where the captain otherwise stands, and the others in a list.</summary>
internal static class LeaderboardLayout
{
    private const float TopPortraitSize = 256;
    private const float PortraitSize = 48;
    private const float PlaceWidth = 48;
    private const float ScoreWidth = 200;

    public static LeaderboardPanelScreenController Build(RectTransform content)
    {
        RectTransform root = content.AddRect("LeaderboardPanel").Stretch().Arriving();
        Image panel = HubLayout.AddPanelArea(root, "Board").AddPanel("Panel").Stretch().AsColumn(Theme.Gap, Theme.PanelPadding);
        RectTransform heading = panel.AddRow("Heading");
        heading.AddText("Title", "UI/BattleHub/Leaderboard", Theme.Heading).Growing();
        heading.AddText("Rating", "UI/BattleHub/Rating", Theme.Caption.Minor());
        heading.AddRect("OverBar").Sized(Scrolls.BarRoom, Theme.SmallGap);
        RectTransform rows = panel.AddScrollList("Rows", Theme.SmallGap).Growing().Content!;

        return root.SceneObject.AddComponent(new LeaderboardPanelScreenController
        {
            TopPlayer = AddTopPlayer(root).Hidden(),
            LeaderboardPanelParent = rows.SceneObject,
            AddRow = () => AddRow(rows),
            NoData = panel.AddText("NoData", "UI/BattleHub/NoScores", Theme.Body.Minor()).Floating().Pin(Anchor.Centre).SceneObject,
            Spinner = panel.AddSpinner("Spinner").Floating().Pin(Anchor.Centre).SceneObject,
        });
    }

    private static LeaderboardPanel AddTopPlayer(RectTransform root)
    {
        float width = root.Width - HubLayout.PanelWidth - Theme.ZoneGap;
        Image card = root.AddPanel("TopPlayer").AsColumn(Theme.Gap, Theme.PanelPadding, Anchor.Top).Fitted()
            .Sized(width, 0).Pin(Anchor.TopLeft).Arriving();
        RectTransform heading = card.AddRow("Heading");
        heading.AddIcon("Trophy");
        Label place = heading.AddText("Place", Theme.Heading);
        heading.AddText("Title", "UI/BattleHub/TopPlayer", Theme.Heading);
        return card.SceneObject.AddComponent(new LeaderboardPanel
        {
            PlaceNumber = place,
            Captain = card.AddImage("Portrait").Sized(TopPortraitSize, TopPortraitSize),
            PlayerName = card.AddText("Name", Theme.ItemName.Centred().Shrinking().Verbatim())
                .Sized(width - 2 * Theme.PanelPadding, Theme.StatRowHeight),
            Score = card.AddText("Score", Theme.HeroNumber),
        });
    }

    private static LeaderboardPanel AddRow(RectTransform rows)
    {
        Image row = rows.AddBox("Row", Theme.Raised).Sized(0, Theme.ListRowHeight).AsRow(Theme.Gap, new Edges(Theme.Gap, 0));
        return row.SceneObject.AddComponent(new LeaderboardPanel
        {
            PlaceNumber = row.AddText("Place", Theme.Value.Minor().Centred()).Sized(PlaceWidth, Theme.IconSize),
            Captain = row.AddImage("Portrait").Sized(PortraitSize, PortraitSize),
            PlayerName = row.AddText("Name", Theme.Value.Shrinking().Verbatim()).Sized(0, Theme.IconSize).Growing(),
            Score = row.AddText("Score", Theme.Value.FromRight()).Sized(ScoreWidth, Theme.IconSize),
        });
    }
}
