/*
 * Builds message boxes and sample pages straight onto the stage's canvas, without going through
 * the game's menus. The three toolkit pages each start from a ScreenFrame and fill it with pieces
 * in different states, such as selected, ticked or disabled. Buttons pass through Live, which
 * gives them the stage's sound player. Pictures, names and descriptions of buildings come from the
 * game's prefabs, while prices and times are fixed sample texts.
 */
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The message boxes, and pages that show every piece of the toolkit.</summary>
internal sealed class ToolkitScreens : ScreenFamily
{
    private const string Word = "UI/CapNotice/Continue";
    private const string Paragraph = "UI/CapNotice/Message";

    /// <summary>
    /// Looked up on each use and not kept in a field, so the texts come from whatever table the
    /// cache holds at that moment.
    /// </summary>
    private static LocTable Texts => LocTableCache.ScreensSceneTable;

    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("CapNotice", stage => CapNoticeLayout.Build(stage.Canvas)),
        Screen("MessageBox", stage =>
        {
            // The notice is built first so that the message box has a screen to lie over.
            CapNoticeLayout.Build(stage.Canvas);
            MessageBox box = stage.Canvas.AddMessageBox();
            box.Initialise(stage.SoundPlayer);
            box.ShowMessage(Texts.GetString("InsufficientCoins"));
        }),
        Screen("MessageBox/Big", stage =>
        {
            MessageBoxBig box = stage.Canvas.AddMessageBoxBig();
            box.Initialise(stage.SoundPlayer);
            // The paragraph is repeated eight times, with blank lines between, to show the box
            // with a long text.
            box.ShowMessage(Texts.GetString("UI/CapNotice/Title"), string.Join("\n\n", Enumerable.Repeat(Texts.GetString(Paragraph), 8)));
        }),
        Screen("Toolkit/Items", ShowItems),
        Screen("Toolkit/Places", ShowPlaces),
        Screen("Toolkit/Icons", ShowIcons),
    ];

    /// <summary>
    /// Initialises the button with the sound player and hands the same one back, so that a caller
    /// can create it, wire it and set IsSelected or Enabled in one statement.
    /// </summary>
    private static T Live<T>(T button, GalleryStage stage) where T : ElementWithClickSound
    {
        button.Initialise(stage.SoundPlayer);
        return button;
    }

    private static void ShowItems(GalleryStage stage)
    {
        ScreenFrame frame = new(stage.Canvas, "Items");
        frame.AddPlace(Skies.Cold, new PlaceView { Horizon = 0.56f, Light = (60, 420, 250), Skyline = "Himalayas" })
            .AddHull(Hulls.Trident, x: -250, length: 1100, isArmed: true);
        Live(frame.AddBack(new CanvasGroupButton()), stage);
        frame.AddTitle("UI/CapNotice/Title");
        Live(frame.HeaderRight.AddQuietButton(new CanvasGroupButton(), "Quiet", Word, "Shop"), stage);
        Wallet wallet = frame.AddWallet();
        (wallet.Coins.Text, wallet.Credits.Text) = ("240", "$12.5K");

        // The strip is as wide as the main area, and its height is that of a tile plus the room
        // for the scroll bar.
        ScrollView strip = frame.Main.AddScrollStrip("Tiles").Pin(Anchor.Bottom, Vector2.Zero, new Vector2(frame.Main.Width, Theme.TileSize.Y + Scrolls.BarRoom));
        // Index comes after Where, so i counts the offence buildings alone, from 0. Tile 2 is
        // selected, tile 4 is marked as new and the odd ones are ticked, which puts the states
        // side by side.
        foreach ((int i, BuildingKey key) in Buildings.AllKeys.Where(key => key.BuildingCategory == BuildingCategory.Offence).Index())
        {
            IBuilding building = PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;
            ItemTile tile = new(strip.Content!, key.PrefabName);
            (tile.Disc.Picture.Sprite, tile.Name.Text, tile.NewMark.IsActive) = (building.Sprite, building.Name, i == 4);
            // Each tile gets a tick box; only the tick inside it is switched on or off.
            tile.AddTickBox().Tick.SceneObject.IsActive = i % 2 == 1;
            Live(tile.Attach(new CanvasGroupButton()), stage).IsSelected = i == 2;
        }

        AddDetails(frame.Side.AddColumnPanel("Details", Theme.SmallGap).Stretch(), stage);
        // The same word serves as name and icon of a tab, and the comparison below leaves
        // "Factory" as the one selected tab.
        foreach (string icon in (string[])["Cruiser", "Factory", "Aircraft"])
            Live(frame.Actions.AddTabButton(new CanvasGroupButton(), icon, Word, icon, Buttons.NarrowTabWidth), stage).IsSelected = icon == "Factory";
        Live(frame.Actions.AddSecondaryButton(new CanvasGroupButton(), "Secondary", Word, "Anchor"), stage);
        // Stays initialised like the others and is disabled afterwards, to show that look beside
        // the enabled button.
        Live(frame.Actions.AddSecondaryButton(new CanvasGroupButton(), "Disabled", Word, "Map"), stage).Enabled = false;
        Live(frame.AddPrimary(new CanvasGroupButton(), "Primary", Word, "Plus"), stage);
    }

    /// <summary>
    /// Fills the side panel from top to bottom in the order of the calls. The spacer parts the
    /// texts from the foot row, and the one in the foot parts the price from the spinner and the
    /// button.
    /// </summary>
    private static void AddDetails(Image panel, GalleryStage stage)
    {
        IBuilding artillery = PrefabFactory.GetBuildingWrapperPrefab(Buildings.Artillery).Buildable;
        new Disc(panel.AddRow("Picture", alignment: Anchor.Centre), "Disc", 256).Picture.Sprite = artillery.Sprite;
        panel.AddText("Name", Theme.ItemName).Text = artillery.Name;
        panel.AddText("Description", Theme.Body.Minor()).Text = artillery.Description;
        new StatRow(panel, "Time", Word, "Clock").AddValue().Text = "210 s";
        panel.AddSpacer();

        RectTransform foot = panel.AddRow("Foot");
        new Price(foot, "Price", Currency.Coins).Amount.Text = "120";
        foot.AddSpacer();
        foot.AddSpinner("Spinner", Theme.IconSize);
        Live(foot.AddIconButton(new CanvasGroupButton(), "Next", "Next", ButtonLooks.OnPanel), stage);
    }

    private static void ShowPlaces(GalleryStage stage)
    {
        ScreenFrame frame = new(stage.Canvas, "Places");
        frame.AddPlace(Skies.Midnight, new PlaceView { Horizon = 0.64f, Light = (-440, 300, 180) }).AddHull(Hulls.Trident, x: -520, length: 480);
        // The left side comes first, with captain key 0, then the right with key 27. The side is
        // also part of the stand's name, which keeps the two names apart.
        foreach (bool isOnTheRight in (bool[])[false, true])
        {
            frame.AddPier(isOnTheRight);
            GameHost.Current.Assets.Load<Template>(PrefabFetcher.GetAddress(CaptainExos.GetCaptainExoKey(isOnTheRight ? 27 : 0)))
                .Instantiate(frame.AddCaptainStand($"Captain{isOnTheRight}", x: 220, isOnTheRight ? 360 : 620, isOnTheRight));
        }

        // Insetting one edge by the content's width less that of a hero card leaves a strip
        // exactly one hero card wide. With a content 1600 wide and a hero card of 600, the inset
        // is 1000 and the grid gets 600.
        RectTransform cards = frame.Content.AddRect("Cards").Stretch(new Edges(frame.Content.Width - PictureCard.HeroSize.X, 0, 0, 0))
            .AsGrid(PictureCard.BattleSize, Theme.CardGap);
        // One card for each sky. The index also picks the hull, so there must be at least as many
        // hull keys as skies.
        foreach ((int i, Sky sky) in Skies.All.Index())
        {
            PictureCard card = new(cards, sky.Name, PictureCard.BattleSize, sky, new PlaceView { Skyline = i % 2 == 0 ? "Sydney" : null });
            // The remainder is 1 for cards 1, 4, 7 and so on, so every third hull faces left,
            // while the skyline above alternates.
            card.Place.AddHull(Hulls.AllKeys[i], x: -40, length: 220, facesLeft: i % 3 == 1);
            card.Place.AddSilhouette("Units/Frigate", x: 130, length: 70, facesLeft: true);
            card.AddCaption(Word);
            Live(card.Attach(new CanvasGroupButton()), stage).IsSelected = i == 1;
        }
    }

    private static void ShowIcons(GalleryStage stage)
    {
        Image panel = new ScreenFrame(stage.Canvas, "Icons").Content.AddPanel("Icons").Stretch().AsGrid(new Vector2(148, 104), gap: 0);
        // Reads the folder itself, so a new icon appears here without a change to the code. The
        // sorting is needed because the file system promises no order.
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Content.SpriteContent.Folder, "Icons")).Order())
        {
            string name = Path.GetFileNameWithoutExtension(file);
            RectTransform cell = panel.AddColumn(name, Theme.SmallGap, Anchor.Centre);
            cell.AddIcon(name, Theme.StatRowHeight);
            cell.AddText("Name", Theme.Body.Minor()).Text = name;
        }
    }
}
