using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>The choice of a bonus in a chain of battles, and the word that it works. Both begin hidden.</summary>
internal static class BonusLayout
{
    private const int NumOfCards = 3;
    private const float DiscDiameter = 224;
    private const float TextWidth = 352;

    private static readonly Vector2 CardSize = new(416, 496);
    private static readonly Vector2 MessageSize = new(960, Theme.ButtonHeight);
    private static readonly Vector2 MessagePlace = new(0, -240);

    public static BonusSelectionPanel AddSelection(Canvas canvas)
    {
        Image shade = canvas.SceneObject.AddChild("BonusSelection").AddComponent(new Image { Colour = Theme.Shade })
            .Hidden().Stretch().AsColumn(Theme.ZoneGap, alignment: Anchor.Centre);
        shade.AddText("Title", TextKey.Battle("Bonus/Choose"), Theme.Title.Centred());
        RectTransform cards = shade.AddRow("Cards", Theme.CardGap, Anchor.Centre);
        return shade.SceneObject.AddComponent(new BonusSelectionPanel
        {
            BonusCards = [.. Enumerable.Range(0, NumOfCards).Select(i => AddCard(cards, $"Bonus{i}"))],
            CanvasGroup = shade.SceneObject.AddComponent<CanvasGroup>(),
        });
    }

    public static BonusEngagedMessage AddMessage(Canvas canvas)
    {
        Image panel = canvas.AddBox("BonusEngaged", Theme.Panel).Hidden().Pin(Anchor.Top, MessagePlace, MessageSize);
        return panel.SceneObject.AddComponent(new BonusEngagedMessage
        {
            MessageText = panel.AddText("Message", Theme.Heading.Centred().Shrinking()).Stretch(Theme.Gap),
            CanvasGroup = panel.SceneObject.AddComponent<CanvasGroup>(),
        });
    }

    private static BonusCard AddCard(RectTransform cards, string id)
    {
        Image card = cards.AddPanel(id).Sized(CardSize.X, CardSize.Y).AsColumn(Theme.CardGap, Theme.PanelPadding, Anchor.Top);
        new Disc(card, "Disc", DiscDiameter).Picture.Sprite = Elements.Icon("Bolt");
        Label name = card.AddText("Name", Theme.ItemName.Centred().Shrinking()).Sized(TextWidth, 0);
        Label description = card.AddText("Description", Theme.Body.Centred()).Sized(TextWidth, 0);

        Button button = card.SceneObject.AddComponent(new Button { Background = card, Look = ButtonLooks.Secondary });
        button.AddFace(name);
        button.AddFace(description);
        return card.SceneObject.AddComponent(new BonusCard { BonusNameText = name, DescriptionText = description, SelectButton = button });
    }
}
