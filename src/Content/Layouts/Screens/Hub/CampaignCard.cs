using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>The hub's wide card: the campaign's next level under its own sky.</summary>
internal sealed class CampaignCard
{
    private const float Height = 328;
    private const float BarHeight = 96;

    public CampaignCard(SceneComponent parent)
    {
        Image root = parent.AddPanel("CampaignCard").Sized(HubLayout.PanelWidth, Height);
        RectTransform bar = root.AddRect("Bar").Pin(Anchor.Bottom, Vector2.Zero, new Vector2(HubLayout.PanelWidth, BarHeight))
            .AsRow(Theme.Gap, new Edges(Theme.CardPadding, Theme.Gap, 0, 0));
        Image portrait = bar.AddCircle("Portrait", Theme.SmallButtonHeight, Theme.Empty).AddImage("Enemy").Stretch();
        RectTransform words = bar.AddColumn("Words", gap: 0).Growing();
        words.AddText("ContinueTitle", "ContinueCampaign", Theme.Heading);
        Card = root.SceneObject.AddComponent(new ContinueCard
        {
            Subtitle = words.AddText("ContinueSubtitle", Theme.Body.Minor()), EnemyPortrait = portrait, ShowScenery = _ => { },
        });
        Button = bar.AddPanelButton(new CanvasGroupButton(), "ContinueButton", "UI/HomeScreen/Continue", "Play", isPrimary: true);
    }

    public ContinueCard Card { get; }

    public CanvasGroupButton Button { get; }
}
