/*
 * Builds the parts of the page that change while it runs: a spinner, a panel that slides, a delete
 * button that must be held, and a row of orders. OnCreated calls these methods once the canvas,
 * sound player and updater exist, because the methods use them at once. AddDetails returns its
 * SlidingPanel and AddOrders takes it, so that the DETAILS button can move the panel.
 */
using Ironwake.Content.Layouts.Battle.Simple;
using Ironwake.Content.Recipes;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.UI.Commands;
using Ironwake.UI.Common;
using Ironwake.UI.Filters;
using Ironwake.UI.Panels;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.Test.Showcases;

// What moves, waits or depends on something else.
internal sealed partial class WidgetsPage
{
    private const float DetailsWidth = 336;
    private const float DetailsHeight = 300;
    private const int IntervalsToDelete = 3;

    private void AddWaiting()
    {
        _canvas.AddSpinner().Pin(Anchor.BottomLeft, new Vector2(Margin + 22, 62), new Vector2(60));
        _canvas.AddText("LOADING", Widgets.Caption with { LetterSpacing = 2 })
            .Pin(Anchor.BottomLeft, new Vector2(Margin, 28), new Vector2(Widgets.TileSize.X, 20));
    }

    /// <summary>A panel that slides up from below the screen.</summary>
    private SlidingPanel AddDetails()
    {
        Image panel = _canvas.AddPanel("Details")
            .Pin(Anchor.BottomRight, new Vector2(-24, -DetailsHeight), new Vector2(DetailsWidth, DetailsHeight));
        panel.AddText("Artillery", TextStyles.Heading).Pin(Anchor.TopLeft, new Vector2(24, -20), new Vector2(280, 34));
        Label description = panel.AddText("Heavy gun. Shells cruisers and buildings.", TextStyles.Body with { Size = 15 })
            .Pin(Anchor.TopLeft, new Vector2(24, -56), new Vector2(290, 22));
        description.Colour = Colour.FromBytes(201, 201, 208);

        (string Name, int Stars)[] ratings = [("HEALTH", 3), ("DAMAGE", 4), ("RANGE", 5), ("BUILD TIME", 2)];
        // The rows lie 34 apart from -92 downwards: -92, -126, -160 and -194 for the four ratings.
        for (int i = 0; i < ratings.Length; i++)
            AddRating(panel, ratings[i].Name, ratings[i].Stars, -92 - 34 * i);

        RectTransform orders = panel.AddRect("Orders").Pin(Anchor.Bottom, new Vector2(0, 18), new Vector2(DetailsWidth - 44, 36)).StackRight(8);
        orders.AddAction(new CanvasGroupButton(), "REPAIR").Initialise(_soundPlayer);
        orders.AddAction(new CanvasGroupButton(), "TARGET").Initialise(_soundPlayer);
        AddDelete(orders);

        // The panel is pinned at y = -300, out of sight. The shown position lies 328 higher, at
        // 28, which is also the offset of the order row.
        SlidingPanel details = panel.SceneObject.AddComponent(new SlidingPanel
        {
            Settings = new SlidingPanelSettings { ShownPositionYDelta = DetailsHeight + 28, ShowSmoothTimeInS = 0.12f },
        });
        details.Initialise();
        details.Show();
        return details;
    }

    private static void AddRating(Image panel, string name, int stars, float y)
    {
        const float Step = 27;
        Sprite star = Pictures.Find("Icons/Ultra");
        panel.AddText(name, Widgets.Caption with { Size = 15, LargestSize = 15, Horizontal = HorizontalAlignment.Left })
            .Pin(Anchor.TopLeft, new Vector2(24, y), new Vector2(150, 24));
        // The stars are placed from the right edge: star 0 at -24 - 27 * 4 = -132, star 4 at -24.
        // With a rating of 3, stars 0 to 2 take the accent colour and the last two stay grey.
        for (int i = 0; i < 5; i++)
        {
            panel.AddImage("Star", star).Pin(Anchor.TopRight, new Vector2(-24 - Step * (4 - i), y), new Vector2(24))
                .Colour = i < stars ? Palette.Accent : Colour.FromBytes(68, 68, 72);
        }
    }

    /// <summary>Deletes only if it is held long enough.</summary>
    private void AddDelete(RectTransform orders)
    {
        CanvasGroupButton delete = orders.AddAction(new CanvasGroupButton(), "DELETE", isDestructive: true);
        delete.Initialise(_soundPlayer);
        Label caption = delete.SceneObject.GetRequiredComponentInChildren<Label>();
        // Three intervals of half a second make 1.5 s of holding.
        LongPressIdentifier press = new(delete, TimeIW.Instance, _updater, intervalLengthS: 0.5f);
        press.LongPressStart += (_, _) => caption.Text = $"HOLD {IntervalsToDelete}";
        // A release puts the caption back at any point, also after GONE.
        press.LongPressEnd += (_, _) => caption.Text = "DELETE";
        press.LongPressInterval += (_, _) =>
        {
            // IntervalNumber 1 gives HOLD 2, 2 gives HOLD 1, and 3 or more gives GONE. The message
            // needs exactly 3, so holding on does not repeat it.
            caption.Text = press.IntervalNumber < IntervalsToDelete ? $"HOLD {IntervalsToDelete - press.IntervalNumber}" : "GONE";
            if (press.IntervalNumber == IntervalsToDelete)
                _messages.ShowMessage("The artillery has gone overboard.");
        };
    }

    private void AddOrders(SlidingPanel details)
    {
        Image row = _canvas.AddPanel("Orders").Pin(Anchor.Bottom, new Vector2(-60, 28), new Vector2(840, 72)).StackRight(10, 18);
        AddOrder("DETAILS", () =>
        {
            if (details.TargetState == PanelState.Shown)
                details.Hide();
            else
                details.Show();
        });
        AddOrder("NO ROOM", () => _messages.ShowMessage("There is no slot left for that building."));

        bool isDamaged = false;
        // SetDamaged uses repair, and the command's own action calls SetDamaged, so the variable
        // needs a value before the lambda can be created. The null is replaced on the next line,
        // before a click can read it.
        Command repair = null!;
        repair = new Command(() => SetDamaged(false), () => isDamaged);
        AddOrder("TAKE A HIT", () => SetDamaged(true));
        row.AddAction(new ButtonController(), "REPAIR").Initialise(_soundPlayer, repair);

        // One filter joins two buttons: FORBID flips it, and the toggler makes FIRE follow it. It
        // starts as true, so FIRE is allowed at first.
        BroadcastingFilter permission = new(true);
        AddOrder("FORBID", () => permission.IsMatch = !permission.IsMatch);
        _ = new FilterToggler(permission, AddOrder("FIRE", () => _messages.ShowMessage("Nothing in range, captain.")));

        CanvasGroupButton AddOrder(string caption, Action action)
        {
            CanvasGroupButton button = row.AddAction(new CanvasGroupButton(), caption);
            button.Initialise(_soundPlayer, action);
            return button;
        }

        void SetDamaged(bool value)
        {
            // The flag must change before the event is raised, because a listener that asks the
            // command again gets its answer from isDamaged.
            isDamaged = value;
            repair.EmitCanExecuteChanged();
        }
    }
}
