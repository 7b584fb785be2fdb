/*
 * Builds the battle's display in two steps. The constructor makes the canvases and the parts that
 * need no cruisers: the navigation buttons and the population notice. Initialise then needs the
 * battle's arguments to add health bars, the drone count and the build menu, and to subscribe to
 * the events that drive the rest. Health and drone changes update their own elements, a destroyed
 * cruiser brings up the banner, and the battle's completion adds the button for another one.
 */
using System.Numerics;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Navigation;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Content.Layouts.Battle.Simple;

/// <summary>The least that a battle can be played with: health, drones, things to build, and a word on how it ended.</summary>
internal sealed class SimpleHud : IBattleHud
{
    private const float Margin = 22;

    private static readonly TextStyle Capitals = TextStyles.Title with { Size = 22, LetterSpacing = 2.5f };
    /// <summary>
    /// Must stay below Capitals: static fields are initialised in the order in which they are
    /// written, and this one copies the other.
    /// </summary>
    private static readonly TextStyle Centred = Capitals with { Horizontal = HorizontalAlignment.Centre };

    private readonly Canvas _canvas;
    private readonly Canvas _outcomeCanvas;

    private SimpleHud(Scene scene)
    {
        // The canvases come first, because the two Add methods below already draw on _canvas.
        _canvas = scene.AddCanvas("Hud");
        _outcomeCanvas = scene.AddCanvas("Outcome", VignetteLayout.SortingOrder + 1);
        NavigationButtons = AddNavigationButtons();
        PopLimitReachedFeedback = AddPopulationNotice();
    }

    public NavigationButtonsPanel NavigationButtons { get; }

    public IStageObject PopLimitReachedFeedback { get; }

    /// <summary>
    /// Null until Initialise has run, despite its type.
    /// </summary>
    public IBuildMenu BuildMenu { get; private set; } = null!;

    public static SimpleHud AddTo(Scene scene) => new(scene);

    public void Initialise(BattleHudArgs args)
    {
        AddHealth(args.PlayerCruiser, side: -1, Palette.Paper);
        AddHealth(args.AICruiser, side: 1, Palette.Accent);
        AddDrones(args.PlayerCruiser.DroneManager);

        RectTransform menu = _canvas.AddRect("BuildMenu").Stretch(Margin);
        // The arguments go in through the constructor, because the menu's OnCreated already reads
        // the loadout from them.
        BuildMenu = menu.SceneObject.AddComponent(new SimpleBuildMenu(args));

        // The ending comes in two parts from two sources: the banner when a cruiser is destroyed,
        // the button only when the battle is reported complete.
        new CruiserDestroyedMonitor(args.PlayerCruiser, args.AICruiser).CruiserDestroyed += (_, e) => ShowOutcome(e.WasPlayerVictory);
        args.CompletionHandler.BattleCompleted += (_, _) => OfferAnotherBattle();
    }

    /// <summary>
    /// Adds the prefix that this display's texts share: "Victory" is looked up as "Simple/Victory".
    /// </summary>
    internal static string Text(string key) => LocTableCache.BattleSceneTable.GetString($"Simple/{key}");

    private static void StartAnotherBattle() => GameHost.Current.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("Another battle");

    private NavigationButtonsPanel AddNavigationButtons()
    {
        RectTransform row = _canvas.AddRect("Navigation").Pin(Anchor.TopRight, new Vector2(-28), new Vector2(226, 50)).StackRight(8);
        return row.SceneObject.AddComponent(new NavigationButtonsPanel
        {
            PlayerCruiserButton = row.AddKey(new CanvasGroupButton(), Pictures.Find("Icons/Cruiser")),
            OverviewButton = row.AddKey(new CanvasGroupButton(), Pictures.Find("Icons/Overview")),
            AICruiserButton = row.AddKey(new CanvasGroupButton(), Pictures.Find("Icons/Cruiser"), isMirrored: true),
        });
    }

    private StageObjectIW AddPopulationNotice()
    {
        Image notice = _canvas.AddPanel("PopLimitReached").Pin(Anchor.TopLeft, new Vector2(Margin, -28), new Vector2(330, 50));
        notice.AddText(Text("PopulationLimit"), TextStyles.Control).Stretch(8);
        // Starts hidden. Whoever holds PopLimitReachedFeedback switches it through the wrapper
        // returned here.
        notice.SceneObject.IsActive = false;
        return new StageObjectIW(notice.SceneObject);
    }

    /// <param name="side">-1 for the left of the screen's middle, 1 for its right.</param>
    private void AddHealth(ICruiser cruiser, int side, Colour colour)
    {
        Vector2 size = new(330, 20);
        Image track = _canvas.AddImage("Health").Pin(Anchor.Top, new Vector2(side * 275, -34), size);
        Image bar = track.AddImage("Bar").Stretch();
        (track.Colour, bar.Colour) = (Palette.Ink, colour);
        // Half the height of 20 gives a radius of 10, so both ends are fully round.
        track.CornerRadius = bar.CornerRadius = size.Y / 2;
        bar.Fill = ImageFill.Horizontal;
        // The right bar fills the other way, so that the two drain as mirror images.
        bar.IsFillReversed = side > 0;
        // A share from 0 to 1: 150 health of 600 gives 0.25. It is set only when health changes,
        // so until then the bar keeps the fill that it was created with.
        cruiser.HealthChanged += (_, _) => bar.FillAmount = cruiser.Health / cruiser.MaxHealth;

        // The name is as wide as the bar and aligned to the end away from the middle of the
        // screen.
        TextStyle style = Capitals with { Horizontal = side > 0 ? HorizontalAlignment.Right : HorizontalAlignment.Left };
        track.AddText(cruiser.Name.ToUpperInvariant(), style).Pin(Anchor.Top, new Vector2(0, -27), size with { Y = 30 });
    }

    private void AddDrones(DroneManager drones)
    {
        const float Diameter = 80;

        Image disc = _canvas.AddImage("Drones").Pin(Anchor.Top, new Vector2(0, -16), new Vector2(Diameter));
        disc.Colour = Palette.Ink;
        disc.CornerRadius = Diameter / 2;
        // Measured from the top of the disc: 80 for its height and 4 more, so the word stands just
        // under it.
        disc.AddText(Text("Drones"), Centred with { Size = 13, LetterSpacing = 1.5f })
            .Pin(Anchor.Top, new Vector2(0, -Diameter - 4), new Vector2(200, 20));

        // The event reports only changes, so the first number has to be read here.
        Label count = disc.AddText($"{drones.NumOfDrones}", Centred with { Size = 32, LetterSpacing = 0 }).Stretch();
        drones.DroneNumChanged += (_, e) => count.Text = $"{e.NewNumOfDrones}";
    }

    private void ShowOutcome(bool wasVictory)
    {
        const float FadeTimeInS = 1.5f;

        // Over the water, so that the wreck stays in full view.
        Image banner = _outcomeCanvas.AddPanel("Outcome").Pin(Anchor.Bottom, new Vector2(0, 170), new Vector2(620, 130));
        banner.AddText(Text(wasVictory ? "Victory" : "Defeat"), Centred with { Size = 72, LetterSpacing = 14 }).Stretch()
            .Colour = wasVictory ? Palette.Paper : Palette.Accent;

        // Starts at 0, so that the banner does not flash at full strength before the fade begins.
        CanvasGroup group = banner.SceneObject.AddComponent(new CanvasGroup { Opacity = 0 });
        // Real time keeps the fade at 1.5 seconds even if the game's time is slowed or stopped.
        Tween.Value(group, 0, 1, FadeTimeInS, opacity => group.Opacity = opacity).InRealTime();
    }

    /// <summary>
    /// Reaches from 90 to 90 + 64 = 154 above the bottom, which leaves 16 to the banner at 170.
    /// </summary>
    private void OfferAnotherBattle() => _outcomeCanvas
        .AddButton(Text("Again"), StartAnotherBattle, ControlLook.Accent)
        .Pin(Anchor.Bottom, new Vector2(0, 90), new Vector2(300, 64));
}
