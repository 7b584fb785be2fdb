using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>The hub's wide card: both cruisers of the campaign's next level, under its sky.</summary>
internal sealed class CampaignCard
{
    private const float HullX = 300;
    private const float HullLength = 370;

    public CampaignCard(SceneComponent parent)
    {
        PictureCard card = new(
            parent, "CampaignCard", PictureCard.HeroSize, Skies.Sunrise, new PlaceView { Light = (230, 120, 150) }, PictureCard.HeroBarHeight);

        // Only its button takes the pointer.
        card.Face.Remove();
        card.Attach(new PlayerHullPicture(card.Place.AddHull(null, -HullX, HullLength, isArmed: true)));

        Image portrait = card.Bar.AddImage("Portrait").Sized(Theme.SmallButtonHeight, Theme.SmallButtonHeight);
        RectTransform words = card.Bar.AddColumn("Words", gap: 0).Growing();
        words.AddText("ContinueTitle", "ContinueCampaign", Theme.Heading);
        Card = card.Attach(new ContinueCard
        {
            Subtitle = words.AddText("ContinueSubtitle", Theme.Body.Minor()),
            EnemyPortrait = portrait,
            Scenery = card.Place,
            EnemyHull = card.Place.AddHull(null, HullX, HullLength, facesLeft: true),
        });
        Button = card.Bar.AddPanelButton(new CanvasGroupButton(), "ContinueButton", "UI/HomeScreen/Continue", "Play", isPrimary: true);
    }

    public ContinueCard Card { get; }

    public CanvasGroupButton Button { get; }
}
