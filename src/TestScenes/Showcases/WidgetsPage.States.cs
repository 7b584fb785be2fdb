/*
 * Draws a table with a column for each entry of States and the same four buttons in each column.
 * AddStates places and initialises a button, then Pose puts it into the column's state, either
 * through its pointer handlers or through its properties. States sets the number of columns, and
 * Built is read with the same index.
 */
using Ironwake.Content.Layouts.Battle.Simple;
using Ironwake.Content.Recipes;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Showcases;

// Each kind of button once in every state. The pointer brings them to life.
internal sealed partial class WidgetsPage
{
    private const float ColumnWidth = 172;

    private static readonly (string Caption, ControlState State)[] States =
    [
        ("ENABLED", ControlState.Normal), ("HOVERED", ControlState.Hovered), ("PRESSED", ControlState.Pressed),
        ("SELECTED", ControlState.Selected), ("DISABLED", ControlState.Disabled),
    ];

    /// <summary>
    /// Column i shows Built[i], so there must be at least as many buildings as States; a shorter
    /// list would end in an IndexOutOfRangeException.
    /// </summary>
    private static readonly BuildingKey[] Built =
        [Buildings.ShipTurret, Buildings.AirTurret, Buildings.Mortar, Buildings.SamSite, Buildings.Artillery];

    /// <summary>Shows a control as if the pointer did something to it.</summary>
    private static void Pose(ElementWithClickSound button, ControlState state)
    {
        ButtonFace face = button.SceneObject.GetRequiredComponent<ButtonFace>();
        // Hovering and pressing are played by calling the handlers with default event data, and no
        // exit or release follows here, so the look stays. Normal has no case because a new button
        // needs no pose.
        switch (state)
        {
            case ControlState.Hovered:
                face.OnPointerEnter(default);
                break;
            case ControlState.Pressed:
                face.OnPointerDown(default);
                break;
            case ControlState.Selected:
                button.IsSelected = true;
                break;
            case ControlState.Disabled:
                button.Enabled = false;
                break;
        }
    }

    private void AddStates()
    {
        Sprite shield = Pictures.Find("Icons/Defence");
        RectTransform table = _canvas.AddRect("States")
            .Pin(Anchor.Top, new Vector2(0, -40), new Vector2(ColumnWidth * States.Length, 0));
        for (int i = 0; i < States.Length; i++)
        {
            // The middle of the column: 86 for the first, 774 for the last of five. AddPosed takes
            // off half a button's width to get its left edge, so one 100 wide starts at 36 in the
            // first column.
            float x = (i + 0.5f) * ColumnWidth;
            (string caption, ControlState state) = States[i];
            IBuilding building = PrefabFactory.GetBuildingWrapperPrefab(Built[i]).Buildable;
            table.AddText(caption, Widgets.Caption with { LetterSpacing = 2 })
                .Pin(Anchor.TopLeft, new Vector2(i * ColumnWidth, 0), new Vector2(ColumnWidth, 20));
            AddPosed(table.AddTile(new CanvasGroupButton(), "DEFENCE", shield), 40);
            AddPosed(table.AddBuildTile(new CanvasGroupButton(), building.Name, building.Sprite!, building.NumOfDronesRequired), 166);
            AddPosed(table.AddAction(new CanvasGroupButton(), "REPAIR"), 374);
            AddPosed(table.AddAction(new CanvasGroupButton(), "DELETE", isDestructive: true), 424);

            void AddPosed(CanvasGroupButton button, float y)
            {
                Vector2 size = button.SceneObject.RectTransform!.Size;
                // Pose comes last so that setting the button up cannot undo it.
                button.Pin(Anchor.TopLeft, new Vector2(x - size.X / 2, -y), size).Initialise(_soundPlayer);
                Pose(button, state);
            }
        }
    }
}
