using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.SettingsScreen;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Rows for a column on a panel: a setting's name at the left, its control at the right. The control has the id.</summary>
internal static class SettingRows
{
    private const float RowHeight = 64;
    private const float ValueWidth = 72;

    private static readonly Edges Padding = new(Theme.Gap, 0);
    private static readonly ControlLook ToggleLook = ButtonLooks.ListRow with
    {
        Pressed = ButtonLooks.OnPanel.Hovered, Selected = ButtonLooks.ListRow.Normal, Disabled = null,
    };

    /// <summary>The row with its name only; what is added to it stands at its right end.</summary>
    public static RectTransform AddSettingRow(this SceneComponent parent, string id, TextKey key)
    {
        RectTransform row = parent.AddRect(id);
        row.AddName(key);
        return row;
    }

    /// <summary>For whole numbers.</summary>
    public static SliderController AddLevelRow(this SceneComponent parent, string id, TextKey key)
    {
        (RectTransform row, Slider slider, Label value) = parent.AddSliderRow(id, key);
        slider.IsWholeNumbers = true;
        return row.SceneObject.AddComponent(new SliderController { TextSliderValue = value });
    }

    /// <summary>For a share, such as a volume.</summary>
    public static FloatSliderController AddShareRow(this SceneComponent parent, string id, TextKey key)
    {
        (RectTransform row, _, Label value) = parent.AddSliderRow(id, key);
        return row.SceneObject.AddComponent(new FloatSliderController { TextSliderValue = value });
    }

    /// <summary>All of the row can be clicked. It comes from a template, so that it can be duplicated.</summary>
    public static ToggleController AddToggleRow(this SceneComponent parent, string id, TextKey key) =>
        new Template(id, () => BuildToggleRow(id, key)).Instantiate(parent.SceneObject).GetRequiredComponent<ToggleController>();

    /// <param name="controller">Gets the drop-down's object.</param>
    public static T AddDropdownRow<T>(this SceneComponent parent, T controller, string id, TextKey key) where T : SceneComponent =>
        parent.AddSettingRow($"{id}Row", key).AddDropdownInput(id).SceneObject.AddComponent(controller);

    public static DifficultyDropdown AddDifficultyRow(this SceneComponent parent, string id, TextKey key) => parent.AddDropdownRow(
        new DifficultyDropdown { DifficultySymbols = DifficultySymbols.All },
        id, key);

    private static Label AddName(this SceneComponent row, TextKey key) => row
        .Sized(2 * Inputs.Width, RowHeight).AsRow(Theme.Gap, Padding).AddText("Name", key, Theme.TileName).Growing();

    private static (RectTransform Row, Slider Slider, Label Value) AddSliderRow(this SceneComponent parent, string id, TextKey key)
    {
        RectTransform row = parent.AddSettingRow($"{id}Row", key);
        Slider slider = row.AddSliderInput(id).Sized(Inputs.Width - ValueWidth - Theme.Gap, Inputs.Height);
        return (row, slider, row.AddText("Value", Theme.Value.FromRight() with { Wraps = false }).Sized(ValueWidth, 0));
    }

    private static SceneObject BuildToggleRow(string id, TextKey key)
    {
        SceneObject row = new(id);
        Image background = row.AddComponent(new Image { CornerRadius = Theme.CornerRadius });
        Toggle toggle = row.AddComponent(new Toggle { Background = background, Look = ToggleLook });
        toggle.AddFace(toggle.AddName(key));
        toggle.Mark = new TickBox(toggle, "Box").Tick;
        row.AddComponent(new ToggleController());
        return row;
    }
}
