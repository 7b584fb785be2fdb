using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>The hub's six small cards: for each kind of battle a button with a picture of its own.</summary>
internal sealed class BattleCards
{
    private const float CoinSize = 64;

    private readonly RectTransform _onlineCell;

    public BattleCards(SceneComponent parent)
    {
        RectTransform grid = parent.AddRect("Cards").Growing().AsGrid(PictureCard.BattleSize, Theme.CardGap);

        PictureCard card = Add("LevelsButton", Skies.Morning, (-88, 66, 60), "EvenNewerZealand");
        card.Place.AddSilhouette("Units/Destroyer", x: 48, length: 190);
        Levels = Finish(card, "LevelSelect");

        card = Add("SkirmishButton", Skies.Midday, (0, 50, 44));
        card.Place.AddHull(Hulls.Raptor, x: -98, length: 160);
        card.Place.AddHull(Hulls.Hammerhead, x: 98, length: 160, facesLeft: true);
        Skirmish = Finish(card, "SkirmishMode");

        card = Add("GauntletButton", Skies.Dusk, (0, 84, 96));
        card.Place.AddHull(Hulls.Megalodon, x: 0, length: 250);
        Gauntlet = Finish(card, "UI/BattleHub/Gauntlet");

        _onlineCell = grid.AddRect("Online");
        card = Add("BattleButton", Skies.Purple, (0, 88, 64), "UACArena", _onlineCell);
        card.Place.AddHull(Hulls.Eagle, x: -100, length: 150);
        card.Place.AddHull(Hulls.Longbow, x: 100, length: 150, facesLeft: true);
        OnlineTitle = card.AddCaption(TextKey.Common("ZududiZozo")).SceneObject.GetRequiredComponent<LocalisedText>();
        Online = card.Attach(new CanvasGroupButton());

        card = Add("PrivateMatchButton", Skies.Cold, (120, 44, 40), "Antarctica");
        card.Place.AddHull(Hulls.October, x: 0, length: 230);
        PrivateMatch = Finish(card, "PrivateBattle");

        card = Add("CoinBattleButton", Skies.Sunrise, (-44, 96, 60));
        card.Place.AddSilhouette("Units/TreasureShip", x: -40, length: 190);
        card.Face.AddIcon("Coin", CoinSize).Tinted(Theme.Gold).Pin(Anchor.TopRight, new Vector2(-Theme.ZoneGap));
        CoinBattle = Finish(card, "UI/BattleHub/CoinBattle");

        PictureCard Add(string id, Sky sky, (float, float, float) light, string? skyline = null, RectTransform? cell = null) =>
            new(cell ?? grid, id, PictureCard.BattleSize, sky, new PlaceView { Light = light, Skyline = skyline });
    }

    public CanvasGroupButton Levels { get; }

    public CanvasGroupButton Skirmish { get; }

    public CanvasGroupButton Gauntlet { get; }

    public CanvasGroupButton Online { get; }

    public CanvasGroupButton PrivateMatch { get; }

    public CanvasGroupButton CoinBattle { get; }

    public LocalisedText OnlineTitle { get; }

    /// <summary>A line over the online battle's picture that says why it can't be had. It stays clear while the card is faint.</summary>
    public SceneObject AddOnlineNotice(string id, TextKey text)
    {
        Image shade = _onlineCell.AddBox(id, Theme.Shade).Stretch(new Edges(0, 0, 0, PictureCard.BarHeight)).Hidden();
        shade.AddText("Text", text, Theme.TileName.Centred()).Stretch(Theme.CardPadding);
        return shade.SceneObject;
    }

    private static CanvasGroupButton Finish(PictureCard card, TextKey caption)
    {
        card.AddCaption(caption);
        return card.Attach(new CanvasGroupButton());
    }
}
