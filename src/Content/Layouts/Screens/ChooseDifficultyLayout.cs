using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>A card for each difficulty, over a small cruiser that sets out to meet a large one.</summary>
internal static class ChooseDifficultyLayout
{
    private const float DiscSize = 224;
    private const float SymbolSize = 144;
    private const float BetweenArrivalsInS = 0.07f;

    private static readonly Vector2 CardSize = new(416, 464);

    public static ChooseDifficultyScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "ChooseDifficultyScreen");
        Place place = frame.AddPlace(Skies.Sunrise, new PlaceView { Horizon = 0.85f, Light = (-60, 850, 300), Skyline = "EvenNewerZealand" });
        place.AddHull(StaticPrefabKeys.Hulls.Trident, x: -440, length: 560, isArmed: true);
        place.AddHull(StaticPrefabKeys.Hulls.Megalodon, x: 440, length: 680, facesLeft: true, isArmed: true);

        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("UI/ChooseDifficultyScreen/Title");
        RectTransform cards = frame.Content.AddRow("Cards", Theme.CardGap).Pin(Anchor.Top);
        return frame.Attach(new ChooseDifficultyScreenController
        {
            BackButton = back,
            NormalButton = AddCard(cards, Difficulty.Normal),
            HardButton = AddCard(cards, Difficulty.Hard),
            HarderButton = AddCard(cards, Difficulty.Harder),
        });
    }

    private static DifficultyButtonController AddCard(RectTransform cards, Difficulty difficulty)
    {
        int rank = difficulty - Difficulty.Normal;
        RectTransform place = cards.AddRect($"{difficulty}").Sized(CardSize.X, CardSize.Y).Arriving(rank * BetweenArrivalsInS);
        ButtonFace card = place.AddButtonFace($"{difficulty}Button", ButtonLooks.Secondary, CardSize)
            .AsColumn(Theme.CardGap, Theme.PanelPadding, Anchor.Top);
        Image disc = card.AddCircle("Disc", DiscSize, Theme.Red);
        return card.SceneObject.AddComponent(new DifficultyButtonController
        {
            Difficulty = difficulty,
            BackgroundImage = disc,
            Stars = disc.AddImage("Symbol", DifficultySymbols.All[rank]).Sized(SymbolSize, SymbolSize),
            Title = card.AddText("Name", TextKey.Common(EnumKeyCreator.CreateKey(difficulty)), Theme.Title),
            Description = card.AddText("Description", $"UI/ChooseDifficultyScreen/{difficulty}", Theme.Body.Centred())
                .Sized(CardSize.X - 2 * Theme.PanelPadding, 0),
            IronwakeRed = Theme.Red,
        });
    }
}
