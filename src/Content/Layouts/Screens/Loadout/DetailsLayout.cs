using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.ScreensScene.LoadoutScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>The loadout's details: a panel for each family in the side column, and beside it one more for comparisons.</summary>
internal static class DetailsLayout
{
    private const string Texts = LoadoutLayout.Texts;
    private const float VariantDescriptionHeight = 56;
    private const float BubbleHeight = 216;

    public static ItemDetailsPanel Build(RectTransform page, Vector2 size)
    {
        // The black stays while one sheet takes another's place.
        Image side = page.AddPanel("Details").Pin(Anchor.TopRight, Vector2.Zero, size);
        ItemDetailsPanel panel = new()
        {
            LeftCruiserDetails = AddCruiser(Left("CruiserDetails"), isLeft: true),
            LeftBuildingDetails = AddBuilding(Left("BuildingDetails"), isLeft: true),
            LeftUnitDetails = AddUnit(Left("UnitDetails"), isLeft: true),
            RightCruiserDetails = AddCruiser(Right("ComparedCruiser"), isLeft: false),
            RightBuildingDetails = AddBuilding(Right("ComparedBuilding"), isLeft: false),
            RightUnitDetails = AddUnit(Right("ComparedUnit"), isLeft: false),
        };
        return side.SceneObject.AddComponent(panel);

        DetailsSheet Left(string id) => new(side.AddPanel(id).Tinted(Colour.Clear).Stretch().RectTransform);

        DetailsSheet Right(string id) => new(
            side.AddPanel(id).Tinted(Theme.Silhouette).Pin(Anchor.TopLeft, new Vector2(-size.X - Theme.ZoneGap, 0), size).RectTransform);
    }

    /// <summary>A bubble with one heckle and its buy button, for the side column of any screen.</summary>
    public static HeckleDetailsController BuildHeckleDetails(RectTransform side)
    {
        RectTransform root = side.AddRect("HeckleDetails").Stretch().Hidden();
        Image bubble = root.AddPanel("HeckleMessage").Sized(side.Width, BubbleHeight);
        return root.SceneObject.AddComponent(new HeckleDetailsController
        {
            HeckleMessage = new HeckleBubble(bubble.SceneObject, bubble.AddText("HeckleText", Theme.Speech.Shrinking()).Stretch(Theme.PanelPadding)),
            PurchasingPanel = AddPurchasingPanel(root),
        });
    }

    private static ComparableCruiserDetailsController AddCruiser(DetailsSheet sheet, bool isLeft)
    {
        return sheet.Root.SceneObject.AddComponent(new ComparableCruiserDetailsController
        {
            ItemName = sheet.Name, ItemDescription = sheet.Description, ItemImage = sheet.Disc.Picture, Paintwork = sheet.Disc.AddPaintwork(),
            Stats = sheet.Stats.AddCruiserStats(),
            RightSide = isLeft ? AddBodykits(sheet) : null,
        });
    }

    private static ComparableBuildingDetailsController AddBuilding(DetailsSheet sheet, bool isLeft) =>
        sheet.Root.SceneObject.AddComponent(new ComparableBuildingDetailsController
        {
            ItemName = sheet.Name, ItemDescription = sheet.Description, ItemImage = sheet.Disc.Picture,
            Stats = sheet.Stats.AddBuildingStats(),
            RightSide = isLeft
                ? AddVariants(sheet, (controls, buy) => new BuildingDetailController { Controls = controls, PurchasingPanel = buy })
                : null,
        });

    private static ComparableUnitDetailsController AddUnit(DetailsSheet sheet, bool isLeft) =>
        sheet.Root.SceneObject.AddComponent(new ComparableUnitDetailsController
        {
            ItemName = sheet.Name, ItemDescription = sheet.Description, ItemImage = sheet.Disc.Picture,
            Stats = sheet.Stats.AddUnitStats(),
            RightSide = isLeft
                ? AddVariants(sheet, (controls, buy) => new UnitDetailController { Controls = controls, PurchasingPanel = buy })
                : null,
        });

    /// <returns>The panel's foot.</returns>
    private static SceneObject AddBodykits(DetailsSheet sheet)
    {
        RectTransform foot = sheet.Root.AddColumn("Foot");
        (ChoiceArrows arrows, Label name) = AddArrows(foot, "Bodykit");
        sheet.Root.SceneObject.AddComponent(new BodykitDetailController
        {
            Arrows = arrows, BodykitName = name, PurchasingPanel = AddPurchasingPanel(sheet.Root),
        });
        return foot.SceneObject;
    }

    /// <returns>The panel's foot.</returns>
    private static SceneObject AddVariants(DetailsSheet sheet, Func<VariantControls, PurchasingPanel, SceneComponent> create)
    {
        RectTransform foot = sheet.Root.AddColumn("Foot", Theme.CardGap);
        RectTransform change = foot.AddRow("Change");
        Image icon = change.AddImage("VariantIcon").Sized(Theme.IconSize, Theme.IconSize);
        Label description = change.AddText("VariantDescription", Theme.Body.Shrinking()).Sized(0, VariantDescriptionHeight).Growing();
        (ChoiceArrows arrows, Label name) = AddArrows(foot, "Variant");
        sheet.Root.SceneObject.AddComponent(create(new VariantControls(arrows, icon, name, description, sheet.Name), AddPurchasingPanel(sheet.Root)));
        return foot.SceneObject;
    }

    private static (ChoiceArrows Arrows, Label Name) AddArrows(RectTransform foot, string kind)
    {
        RectTransform row = foot.AddRect("Arrows").Sized(0, Theme.SmallButtonHeight);
        RectTransform words = row.AddRect("Words").Stretch(new Edges(Theme.SmallButtonHeight + Theme.SmallGap, 0)).AsColumn(gap: 0);
        words.AddText("Kind", Texts + kind, Theme.Caption.Minor().Centred()).Sized(0, Theme.SmallIconSize);
        ChoiceArrows arrows = new()
        {
            LeftNav = row.AddIconButton(new CanvasGroupButton(), $"Previous{kind}", "Back", ButtonLooks.OnPanel).Pin(Anchor.Left, Vector2.Zero),
            RightNav = row.AddIconButton(new CanvasGroupButton(), $"Next{kind}", "Next", ButtonLooks.OnPanel).Pin(Anchor.Right, Vector2.Zero),
            PlainName = words.AddText("Standard", $"{Texts}Standard", Theme.Value.Centred()).Sized(0, Theme.IconSize).SceneObject,
        };
        return (arrows, words.AddText($"{kind}Name", Theme.Value.Centred().Shrinking()).Sized(0, Theme.IconSize).Hidden());
    }

    private static PurchasingPanel AddPurchasingPanel(RectTransform parent)
    {
        RectTransform root = parent.AddRect("Offer").InPrimaryPlace().Hidden();
        ButtonFace face = root.AddButtonFace("BuyButton", ButtonLooks.Primary, Vector2.Zero)
            .Stretch().AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0));
        Image tooExpensive = face.AddIcon("Lock");
        face.AddFace(face.AddText("Caption", $"{Texts}Buy", Theme.Heading with { Wraps = false }));
        Image credits = face.AddIcon("Credits");
        Image coins = face.AddIcon("Coin").Tinted(Theme.Gold);
        Label cost = face.AddText("Cost", Theme.Value with { Wraps = false }).Growing();
        RectTransform purse = face.AddColumn("Purse", gap: 0, Anchor.Right);
        face.AddFace(purse.AddText("Caption", $"{Texts}Balance", Theme.Caption with { Wraps = false }));
        Label balance = purse.AddText("Balance", Theme.TileName with { Wraps = false });
        face.AddFace(credits);
        face.AddFace(cost);
        face.AddFace(balance);
        return root.SceneObject.AddComponent(new PurchasingPanel
        {
            BuyButton = face.SceneObject.AddComponent<CanvasGroupButton>(),
            BuyWithCreditsButton = credits.SceneObject,
            BuyWithCoinsButton = coins.SceneObject,
            CostText = cost,
            BalanceText = balance,
            TooExpensiveOverlay = tooExpensive.SceneObject,
        });
    }
}
