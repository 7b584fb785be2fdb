using Ironwake.Content.Layouts.Battle;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The tutorial's highlighters, together and alone, on things in the world and on buttons.</summary>
internal sealed class HighlighterScreens : ScreenFamily
{
    private const string CoveredByTheMask = "is covered by Canvas/Highlight";
    private const float SpriteDistanceInM = 2;
    private const float ButtonInset = 160;

    public override IEnumerable<TestScene> Describe() =>
    [
        .. Both("Composite", (all, camera) => all.CreateHighlighter(camera)),
        .. Both("FourSquare", (all, _) =>
        {
            all.FourSquareHighlighter.Initialise();
            return all.FourSquareHighlighter;
        }),
        .. Both("InverseMask", (all, _) => all.InverseHighlighter),
    ];

    private static TestScene[] Both(string name, Func<HighlighterInitialiser, ICamera, ICoreHighlighter> choose) =>
    [
        Screen($"Highlighters/{name}/World", stage => BuildAsync(stage, choose, highlightStageObjects: true), CoveredByTheMask),
        Screen($"Highlighters/{name}/Buttons", stage => BuildAsync(stage, choose, highlightStageObjects: false), CoveredByTheMask),
    ];

    private static async Task BuildAsync(
        GalleryStage stage, Func<HighlighterInitialiser, ICamera, ICoreHighlighter> choose, bool highlightStageObjects)
    {
        List<RectTransform> buttons = [];
        List<SpriteRenderer> sprites = [];
        foreach (Vector2 corner in (Vector2[])[Anchor.TopLeft, Anchor.TopRight, Anchor.BottomRight, Anchor.BottomLeft])
        {
            Vector2 outwards = 2 * corner - Vector2.One;
            CanvasGroupButton button = stage.Canvas.AddIconButton(new CanvasGroupButton(), $"Button{buttons.Count}", "Anchor")
                .Pin(corner, -ButtonInset * outwards);
            button.Initialise(stage.SoundPlayer);
            buttons.Add(button.SceneObject.RectTransform!);

            SceneObject sprite = stage.Canvas.SceneObject.Scene!.Create("Sprite");
            sprite.Transform.Position2D = GameHost.Current.Drawing.MainCamera!.Transform.Position2D + SpriteDistanceInM * outwards;
            sprites.Add(sprite.AddComponent(
                new SpriteRenderer(Pictures.Find("Buildings/Artillery")) { Tint = Colour.Black, SortingLayer = SortingLayers.MARKERS }));
        }

        HighlighterInitialiser highlighters = TutorialLayout.AddHighlighters(stage.Canvas.AddRect("Highlight").Stretch(), menuButton: null);
        CameraIW camera = new(GameHost.Current.Drawing.MainCamera!);
        HighlightArgsFactory factory = new(camera);
        MovingHighlightableTestGod god = stage.Canvas.SceneObject.AddComponent(new MovingHighlightableTestGod(
            choose(highlighters, camera),
            turn => highlightStageObjects
                ? factory.CreateForInStageObject(sprites[turn % sprites.Count].Bounds.Centre, sprites[turn % sprites.Count].Bounds.Size)
                : factory.CreateForOnCanvasObject(buttons[turn % buttons.Count], sizeMultiplier: 1)));
        await stage.UntilAsync(() => god.NumOfTurns == 2, "the highlight has moved on");
    }
}
