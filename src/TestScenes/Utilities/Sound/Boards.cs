using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.Utilities.Sound;

/// <summary>The small parts of which the sound boards are made.</summary>
internal static class Boards
{
    private const float Gap = 4;
    private const float RowHeight = 28;
    private const float TextSize = 14;

    /// <summary>A panel at the window's right, whose rows stand one below the other.</summary>
    public static Image AddBoard(this Stage stage, float width) => stage.Scene.AddCanvas("Board").AddPanel("Board")
        .Pin(Anchor.TopRight, new Vector2(-16), new Vector2(width, 0)).StackDown(Gap, padding: 12);

    public static RectTransform AddLine(this Image board, string name) => board.AddRect(name).Sized(0, RowHeight).AsRow(Gap);

    public static Label AddWords(this RectTransform line, float width, string text = "") =>
        line.AddLabel(text, TextStyles.Body with { Size = TextSize, Wraps = false }).Sized(width, RowHeight);

    /// <returns>The button's caption.</returns>
    public static Label AddKey(this RectTransform line, string text, Action press, float width = 96)
    {
        Label caption = line.AddButton(text, press).Sized(width, RowHeight).SceneObject.GetRequiredComponentInChildren<Label>();
        caption.Style = caption.Style with { Size = TextSize, Wraps = false };
        return caption;
    }
}
