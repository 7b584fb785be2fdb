using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>Two captains on their piers under the battle's sky, their cruisers between them, and what they have to say.</summary>
internal static class TrashTalkLayout
{
    private const float CaptainX = 290;
    private const float CaptainHeight = 570;
    private const float HullLength = 440;
    private const float BubbleWidth = 640;
    private const float TextInset = 48;
    private const float TagHeight = 48;

    /// <summary>From the middle to the far edge of a bubble, where its tail begins.</summary>
    private const float BubbleReach = 410;

    private const float UpperBubbleY = 144;
    private const float LowerBubbleY = 388;
    private const float FirstWordInS = 0.3f;
    private const float ReplyInS = 1.1f;

    private static readonly Vector2 TailSize = new(64, 80);

    /// <summary>A hull at its usual place lies on the water, clear of the captain on its side.</summary>
    private static readonly Matrix3x2 HullsToScenery = Matrix3x2.CreateTranslation(0, 28) * Matrix3x2.CreateScale(-0.55f, 0.55f);

    public static TrashScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "TrashScreen");
        Place place = frame.AddPlace(Skies.Purple, new PlaceView { Horizon = 0.69f, Light = (0, 690, 300) });
        frame.AddPier();
        frame.AddPier(isOnTheRight: true);

        return frame.Attach(new TrashScreenController
        {
            HomeButton = frame.AddHome(new CanvasGroupButton()),
            Title = frame.AddTitle(null),
            Sky = place,
            Cruisers = frame.Attach(new BackgroundCruisersController
            {
                PlayerCruiserImage = place.AddHull(null, x: 0, HullLength, isArmed: true),
                EnemyCruiserImage = place.AddHull(null, x: 0, HullLength, facesLeft: true),
                ToScenery = HullsToScenery,
            }),
            ContainerCharlie = frame.AddCaptainStand("PlayerCaptain", CaptainX, CaptainHeight),
            ContainerCaptains = frame.AddCaptainStand("EnemyCaptain", CaptainX, CaptainHeight, isOnTheRight: true),
            TrashTalkBubbles = frame.Attach(new TrashTalkBubblesController
            {
                LeftTop = AddBubble(frame, "LeftTop", isPlayer: true, isFirst: true),
                RightBottom = AddBubble(frame, "RightBottom", isPlayer: false, isFirst: false),
                RightTop = AddBubble(frame, "RightTop", isPlayer: false, isFirst: true),
                LeftBottom = AddBubble(frame, "LeftBottom", isPlayer: true, isFirst: false),
            }),
            StartBattleButton = frame.AddPrimary(new CanvasGroupButtonChunky(), "StartBattleButton", "UI/TrashScreen/StartBattle", "Play"),
        });
    }

    private static BubbleController AddBubble(ScreenFrame frame, string id, bool isPlayer, bool isFirst)
    {
        float outwards = isPlayer ? -1 : 1;
        Image bubble = frame.Sheet.AddBox(id, Theme.Panel).AsColumn(padding: new Edges(TextInset, TextInset, TextInset, Theme.PanelPadding)).Fitted()
            .Pin(Anchor.Top, new Vector2(outwards * (BubbleReach - BubbleWidth / 2), -(isFirst ? UpperBubbleY : LowerBubbleY)), new Vector2(BubbleWidth, 0))
            .Hidden().Arriving(isFirst ? FirstWordInS : ReplyInS, from: new Vector2(outwards * TextInset, 0));

        // The upper bubble's tail points down to the speaker's head, the lower one's up.
        Image tail = bubble.AddImage("Tail", Pictures.Find("Places/SpeechTail")).Tinted(Theme.Panel).Floating()
            .Pin(isPlayer ? Anchor.Left : Anchor.Right, Vector2.Zero, TailSize);
        tail.RectTransform.Pivot = Anchor.Right;
        tail.RectTransform.AnchoredPosition = new Vector2(0, (isFirst ? -1 : 1) * Theme.CardGap);
        tail.Transform.LocalScale = new Vector3(-outwards, isFirst ? 1 : -1, 1);

        Image tag = bubble.AddBox("Tag", isPlayer ? Theme.White : Theme.Red).AsRow(padding: new Edges(Theme.Gap, 0)).Fitted().Floating()
            .Pin(Anchor.TopLeft, new Vector2(TextInset - Theme.Gap, TagHeight / 3), new Vector2(0, TagHeight));
        TextStyle nameStyle = Theme.Heading.In(isPlayer ? Theme.Silhouette : Theme.White) with { HasMarkup = false, Wraps = false };
        return bubble.SceneObject.AddComponent(new BubbleController
        {
            CharacterName = tag.AddText("CharacterName", nameStyle), MessageText = bubble.AddText("Message", Theme.Speech with { HasMarkup = false }),
        });
    }
}
