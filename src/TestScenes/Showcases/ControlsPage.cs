/*
 * Lays out sample controls in four corners and areas of one canvas when the component is created.
 * Each Add method builds its own group and shares nothing with the others but the canvas. The
 * handlers change only what is on the page, such as a label or a selection, so nothing in the game
 * is affected by a click.
 */
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using SkiaSharp;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>
/// Every control of the interface on one page, for those who build screens. Players never see it, so its texts are
/// not in the string tables.
/// </summary>
internal sealed class ControlsPage : SceneComponent
{
    /// <summary>
    /// Drawn in a square of size one, so the centre at 0.5 and the radius of 0.5 make the circle
    /// touch all four edges.
    /// </summary>
    private static readonly Sprite Disc = new DrawnSprite("Disc", Vector2.One, static canvas =>
    {
        using SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
        canvas.DrawCircle(0.5f, 0.5f, 0.5f, paint);
    });

    protected override void OnCreated()
    {
        Scene scene = SceneObject.Scene!;
        Canvas canvas = scene.AddCanvas("Controls");
        AddCategories(canvas);
        AddOrders(canvas);
        AddSettings(canvas);
        AddShips(canvas);
    }

    private static void AddCategories(Canvas canvas)
    {
        // Offsets count from the pinned corner with y pointing up, so 24 and -24 lead inwards from
        // the top left. The orders use -24 and 24 for the bottom right.
        RectTransform column = canvas.AddRect("Categories").Pin(Anchor.TopLeft, new Vector2(24, -24), new Vector2(220, 0)).StackDown(12);
        foreach (string category in (string[])["FACTORY", "DEFENCE", "OFFENCE", "TACTICAL"])
        {
            Button button = column.AddButton(category, look: ControlLook.Dark).Sized(220, 72);
            button.Clicked += () =>
            {
                // The buttons are looked up at the time of the click, so the whole column is
                // covered, including the one added after the loop. The comparison selects the
                // clicked button and clears the rest.
                foreach (Button other in column.SceneObject.GetComponentsInChildren<Button>())
                    other.IsSelected = other == button;
            };
        }

        // Gets no handler and cannot be used, which shows the disabled look next to the others.
        column.AddButton("ULTRA", look: ControlLook.Dark).Sized(220, 72).IsInteractable = false;
    }

    private static void AddOrders(Canvas canvas)
    {
        Image panel = canvas.AddPanel("Orders").Pin(Anchor.BottomRight, new Vector2(-24, 24), new Vector2(420, 0)).StackDown(12, 24);
        panel.AddLabel("Artillery", TextStyles.Heading);
        // The nested tags show that bold works inside a coloured stretch. The buttons below
        // replace this text.
        Label report = panel.AddLabel("Heavy gun. Shells cruisers and buildings, <color=#ff7a50>slowly but <b>thoroughly</b></color>.");
        RectTransform row = panel.AddRect("Actions").Sized(0, 48).StackRight(8);
        row.AddButton("REPAIR", () => report.Text = "Repairing.");
        row.AddButton("TARGET", () => report.Text = "Aiming.");
        row.AddButton("DELETE", () => report.Text = "Gone.", ControlLook.Accent);
    }

    private static void AddSettings(Canvas canvas)
    {
        Image panel = canvas.AddPanel("Settings").Pin(Anchor.Centre, Vector2.Zero, new Vector2(520, 0)).StackDown(14, 32);
        panel.AddLabel("SETTINGS", TextStyles.Title with { Horizontal = HorizontalAlignment.Centre });
        Label volume = panel.AddLabel("Volume 40");
        // The label above already says 40, matching the slider's start, and after that the
        // callback keeps it up to date.
        panel.AddSlider(0, 100, 40, value => volume.Text = $"Volume {value:0}").IsWholeNumbers = true;
        panel.AddToggle("Show tool tips", isOn: true);
        panel.AddToggle("Camera follows the pointer");
        panel.AddDropdown(["Window", "Borderless window", "Full screen"], 1);
        panel.AddInputField("Captain's name").CharacterLimit = 20;

        RectTransform fills = panel.AddRect("Fills").Sized(0, 64).StackRight(16);
        // One disc for each value of the enum, so a new kind of fill shows up by itself. All are
        // filled to 0.7, since a full disc would look the same in each.
        foreach (ImageFill fill in Enum.GetValues<ImageFill>())
        {
            Image image = fills.AddImage($"{fill}", Disc);
            image.Fill = fill;
            image.FillAmount = 0.7f;
        }

        Image health = panel.AddImage("Health").Sized(0, 18);
        // Half the height of 18, which makes the ends of the bar fully round.
        health.CornerRadius = 9;
        health.Fill = ImageFill.Horizontal;
        health.FillAmount = 0.8f;
    }

    private static void AddShips(Canvas canvas)
    {
        // Twenty entries follow, to give the view something to scroll.
        ScrollView ships = canvas.AddScrollView("Ships", 8, 12).Pin(Anchor.TopRight, new Vector2(-24, -24), new Vector2(420, 420));
        for (int i = 1; i <= 20; i++)
            ships.Content!.AddButton($"Ship {i}", look: ControlLook.Dark);
    }
}
