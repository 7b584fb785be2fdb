using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>The player's drones in the middle, and to each side a cruiser's health and its captain.</summary>
internal sealed class TopPanelLayout
{
    private const float DiscSize = 80;
    private const float DiscTop = 12;
    private const float RingWidth = 6;
    private const float GlowWidth = 4;
    private const float CornerDistance = 72;
    private const float DigitWidth = 21;
    private const float BubbleWidth = 360;
    private const float TailSize = 14;
    private const float FlashOpacity = 0.7f;
    private const float ShadeHeight = 220;

    /// <summary>Of the disc's size: room for the caption below it, where the tutorial shows it.</summary>
    private const float DronesWithCaption = 1.35f;

    private static readonly Vector2 BarSize = new(330, 20);
    private static readonly Vector2 CornerSize = new(BarSize.X + Theme.Gap + DiscSize, DiscSize);

    public TopPanelLayout(Canvas canvas)
    {
        AddShade(canvas);
        RectTransform root = canvas.AddRect("TopPanel").Pin(Anchor.Top, new Vector2(0, -DiscTop), new Vector2(2 * CornerDistance, DiscSize));
        Drones = AddDrones(root);

        (CruiserCorner left, CanvasGroupButton leftCaptain) = AddCorner(root, "Left", isLeft: true);
        (CruiserCorner right, CanvasGroupButton rightCaptain) = AddCorner(root, "Right", isLeft: false);
        Initialiser = new TopPanelInitialiser { Left = left, Right = right, PlayerColour = Theme.White, EnemyColour = Theme.Red };
        CaptainsNavigation = root.SceneObject.AddComponent(
            new CaptainsNavigationButtonsPanel { PlayerCruiserButton = leftCaptain, AICruiserButton = rightCaptain });
    }

    public TopPanelInitialiser Initialiser { get; }

    public DronesPanelInitialiser Drones { get; }

    public CaptainsNavigationButtonsPanel CaptainsNavigation { get; }

    /// <summary>Keeps white names readable before clouds and the sun.</summary>
    private static void AddShade(Canvas canvas)
    {
        Image shade = canvas.AddImage("TopShade", Pictures.Find("UI/TopShade"));
        shade.KeepsAspect = false;
        shade.RectTransform.SetAnchors(Anchor.TopLeft, Anchor.TopRight);
        shade.RectTransform.SetOffsets(new Vector2(0, -ShadeHeight), Vector2.Zero);
    }

    private static DronesPanelInitialiser AddDrones(RectTransform parent)
    {
        Image disc = parent.AddCircle("Drones", DiscSize, Theme.Silhouette).WithToolTip("Drones");
        disc.TakesHits = true;

        // In a layer of its own, as it would fade out over the number.
        Image idle = disc.AddRect("Light").Stretch().AddCircle("Idle", DiscSize, Theme.Red).Hidden().Arriving(from: Vector2.Zero);
        parent.AddText("DronesCaption", Text("Drones"), Theme.Caption).Pin(Anchor.Top, new Vector2(0, -DiscSize - GlowWidth));

        return disc.SceneObject.AddComponent(new DronesPanelInitialiser
        {
            NumberDisplay = new TwoDigitDisplay(AddDigit("FirstDigit", -1), AddDigit("SecondDigit", 1)),
            IdleFeedback = idle.SceneObject,
            SizeMultiplier = DronesWithCaption,
        });

        SingleDigitDisplayController AddDigit(string id, int side) => disc
            .AddText(id, Theme.ItemName.Centred() with { Wraps = false })
            .Pin(Anchor.Centre, new Vector2(side * DigitWidth / 2, 0))
            .SceneObject.AddComponent<SingleDigitDisplayController>();
    }

    private static (CruiserCorner Corner, CanvasGroupButton Captain) AddCorner(RectTransform parent, string side, bool isLeft)
    {
        (Vector2 inner, Vector2 outer) = isLeft ? (Anchor.Right, Anchor.Left) : (Anchor.Left, Anchor.Right);
        RectTransform corner = parent.AddRect($"{side}CruiserHealth").Pin(outer, Vector2.Zero, CornerSize);
        corner.Pivot = inner;

        Image warning = AddRounded(corner, "LowHealth", Theme.Red, inner, GlowWidth);
        Image flash = AddRounded(corner, "DamageTaken", Theme.Window.WithAlpha(FlashOpacity), inner, GlowWidth).Hidden();
        Image bar = AddRounded(corner, "Background", Theme.Silhouette, inner, 0).AddBox("Foreground", Theme.White).Stretch();
        (bar.Fill, bar.IsFillReversed, bar.CornerRadius) = (ImageFill.Horizontal, !isLeft, BarSize.Y / 2);
        warning.SceneObject.AddComponent(Throb(warning));

        TextStyle nameStyle = (isLeft ? Theme.Heading : Theme.Heading.FromRight()).Verbatim();
        Label name = corner.AddText("Name", nameStyle)
            .Pin(inner with { Y = 0 }, new Vector2(0, RingWidth), new Vector2(BarSize.X, Theme.IconSize));

        RectTransform seat = corner.AddRect("Captain").Pin(outer, Vector2.Zero, new Vector2(DiscSize));
        seat.AddCircle("Groove", DiscSize, Theme.Silhouette);
        Image dial = seat.AddImage("Dial", Elements.Icon("Dial")).Stretch();
        (dial.Fill, dial.IsFillReversed) = (ImageFill.Radial, isLeft);

        Image button = seat.AddCircle($"{side}CaptainButton", DiscSize - 3 * RingWidth, Theme.Red).WithToolTip($"{side}CruiserButton");
        button.TakesHits = true;
        button.SceneObject.AddComponent<CanvasGroup>();
        Image portrait = button.AddImage("Portrait").Stretch();
        portrait.Transform.LocalRotation = new Rotation(0, IsMirrored: !isLeft);

        CruiserCorner shown = new()
        {
            Health = corner.SceneObject.AddComponent(new CruiserHealthBarInitialiser
            {
                Gauges = [dial, bar],
                LowHealthFeedback = warning,
                DamageTakenIndicator = corner.SceneObject.AddComponent(new DamageTakenIndicator { ImageObject = flash.SceneObject }),
            }),
            Name = name,
            Portrait = portrait,
            HeckleMessage = AddBubble(seat, $"{side}HeckleMessage", isLeft),
        };
        return (shown, button.SceneObject.AddComponent(new CanvasGroupButton()));
    }

    /// <summary>A capsule in the place of the health bar, or one that stands out around it.</summary>
    private static Image AddRounded(RectTransform corner, string id, Colour colour, Vector2 inner, float rim)
    {
        const float Lift = 14;

        float outwards = inner == Anchor.Right ? rim : -rim;
        Image capsule = corner.AddBox(id, colour).Pin(inner, new Vector2(outwards, Lift), BarSize + new Vector2(2 * rim));
        capsule.CornerRadius = BarSize.Y / 2 + rim;
        return capsule;
    }

    private static Animator Throb(Image image) => new(new AnimationClip(
        "Throb", 1, time => image.Colour = image.Colour.WithAlpha(MathF.Sin(time * MathF.PI)))
    {
        IsLooping = true,
    });

    /// <summary>It grows out of the point below its captain, away from the middle of the screen.</summary>
    private static HeckleMessage AddBubble(RectTransform seat, string id, bool isLeft)
    {
        const float TailPlace = 0.75f;

        RectTransform mouth = seat.AddRect("Mouth").Pin(Anchor.Bottom, new Vector2(0, -Theme.CardGap), Vector2.Zero);
        mouth.SceneObject.AddComponent<HUDPanelScaler>();

        Vector2 tailAt = new(isLeft ? TailPlace : 1 - TailPlace, 1);
        Image bubble = mouth.AddPanel(id).Tinted(Theme.White).AsColumn(0, new Edges(Theme.Gap, Gap)).Fitted().Sized(BubbleWidth, 0).Hidden();
        bubble.RectTransform.Pivot = tailAt;

        Image tail = bubble.AddImage("Tail").Tinted(Theme.White).Floating().Pin(tailAt, Vector2.Zero, new Vector2(TailSize));
        tail.RectTransform.Pivot = Anchor.Centre;
        tail.Transform.LocalRotation = new Rotation(45, IsMirrored: false);

        return bubble.SceneObject.AddComponent(new HeckleMessage { Message = bubble.AddText("Message", Theme.Body.In(Theme.Silhouette)) });
    }
}
