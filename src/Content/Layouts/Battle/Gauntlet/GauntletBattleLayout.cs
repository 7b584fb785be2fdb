using System.Numerics;
using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Layouts.Battle.Gauntlet;

/// <summary>What the Gauntlet adds to the battle's display, and to its sea.</summary>
internal static class GauntletBattleLayout
{
    private const float SellWidth = 200;
    private const float MarkerSize = 36;

    public static GauntletBattleUiController AddTo(Scene scene, BattleHud hud)
    {
        // In the build menu's place, and so under the informator.
        SceneObject buildMenu = hud.LeftPanelInitialiser.BuildMenuInitialiser.SceneObject;
        RectTransform root = buildMenu.Parent!.GetRequiredComponent<Canvas>().AddRect("GauntletElements").Stretch();
        root.SceneObject.SiblingIndex = buildMenu.SiblingIndex;
        hud.Currency.SceneObject.GetComponentInChildren<ToolTipTrigger>(includeInactive: true)!.Key = "Hud/ToolTips/RunWallet";

        return root.SceneObject.AddComponent(new GauntletBattleUiController
        {
            DragZone = AddDragZone(root),
            BuildPanel = HandLayout.AddTo(root),
            SellButton = AddSellButton(hud.RightPanelInitialiser.Informator.Buttons),
            Timeline = AddTimeline(hud.TopPanelInitialiser.Right.Health),
            UnitDropPoint = GauntletSeaLayout.AddUnitDropPoint(scene),
            Loot = LootDropLayout.AddTo(scene),
            BossSound = Sound("boss-horn"),
        });
    }

    public static TextKey Text(string key) => TextKey.Battle($"Gauntlet/{key}");

    public static AudioClipWrapper Sound(string name) => new(Sounds.Find($"Gauntlet/{name}"));

    private static SceneObject AddDragZone(RectTransform root)
    {
        Image notice = root.AddBox("GauntletDragZone", Theme.White).AsRow(HudTheme.Gap, new Edges(HudTheme.Gap, Theme.SmallGap)).Fitted()
            .Pin(Anchor.BottomLeft, new Vector2(HudTheme.Margin, HudTheme.Margin + HandLayout.CardSize.Y + HudTheme.Gap)).Hidden().Arriving();
        notice.AddIcon("Up", Theme.TinyIconSize).Tinted(Theme.Red);
        notice.AddText("Text", Text("DragZone"), Theme.Caption.In(Theme.Red));
        return notice.SceneObject;
    }

    private static GauntletSellHandCardButton AddSellButton(SceneComponent orders)
    {
        ButtonFace face = orders.AddButtonFace("SellButton", ButtonLooks.Primary, new Vector2(SellWidth, HudTheme.OrderHeight))
            .AsRow(Theme.SmallGap, alignment: Anchor.Centre);
        face.SceneObject.SiblingIndex = 0;
        face.AddFace(face.AddIcon("Credits", Theme.TinyIconSize));
        face.AddFace(face.AddText("Caption", Text("Sell"), Theme.Caption));
        Label amount = face.AddText("SellAmount", Theme.TileName with { Wraps = false });
        face.AddFace(amount);
        return face.SceneObject.AddComponent(new GauntletSellHandCardButton { AmountLabel = amount });
    }

    /// <summary>A ship that steams towards the boss's portrait, on the track where the boss's health will be.</summary>
    private static GauntletTimeline AddTimeline(SceneComponent corner)
    {
        RectTransform bar = corner.SceneObject.GetChild("Background").RectTransform!;
        Image track = corner.AddBox("GauntletTimeline", Theme.Silhouette).Pin(bar.AnchorMin, bar.AnchoredPosition, bar.Size).WithToolTip("Timeline");
        track.TakesHits = true;
        Image fill = track.AddBox("Fill", Theme.Window).Stretch();
        fill.Fill = ImageFill.Horizontal;
        track.CornerRadius = fill.CornerRadius = bar.Height / 2;

        Image marker = track.AddCircle("Marker", MarkerSize, Theme.White).Pin(Anchor.Left);
        marker.AddIcon("Ship", Theme.SmallIconSize).Tinted(Theme.Silhouette);
        return track.SceneObject.AddComponent(new GauntletTimeline
        {
            Fill = fill,
            Marker = marker.RectTransform,
            BossHealthBar = bar.SceneObject,
        });
    }
}
