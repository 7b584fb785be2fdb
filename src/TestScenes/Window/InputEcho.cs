/*
 * Turns input events into lines of text, which Tell shows on a label and logs. AddTo builds the
 * scene: a pad over the whole screen takes clicks, drags and the wheel, and a text field on a
 * canvas above it reports what was entered. OnFrame reports the pressed keys, and Describe
 * converts positions to count from the top.
 */
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.Window;

/// <summary>
/// Covers the screen, and shows and logs whatever reaches it, with positions from the upper left as the desktop counts
/// them. Its top edge is a text field.
/// </summary>
internal sealed class InputEcho : SceneComponent, IPointerClick, IEndDrag, IScroll
{
    private static readonly Vector2 FieldSize = new(GameScreen.DesignSize.X, 100);

    private Label _label = null!;

    /// <returns>The scene's god.</returns>
    public static SceneComponent AddTo(Scene scene)
    {
        Image pad = scene.AddCanvas("Pad").AddPanel("Pad").Stretch();
        InputEcho echo = pad.SceneObject.AddComponent<InputEcho>();
        echo._label = pad.AddLabel("").Pin(Anchor.Centre, Vector2.Zero, FieldSize);
        scene.AddCanvas("Field", sortingOrder: 1)
            .AddInputField("Type, then press Return", text => echo.Tell($"text {text}"))
            .Pin(Anchor.Top, Vector2.Zero, FieldSize);
        return new RestartScene();
    }

    public void OnPointerClick(PointerEvent pointer) => Tell($"click {pointer.Button} {Describe(pointer.Position)}");

    public void OnEndDrag(PointerEvent pointer) => Tell($"drag {Describe(pointer.PressPosition)} {Describe(pointer.Position)}");

    public void OnScroll(PointerEvent pointer) => Tell($"wheel {pointer.Scroll.Y} {Describe(pointer.Position)}");

    protected override void OnFirstFrame() => Tell("ready");

    protected override void OnFrame()
    {
        // While the field is being typed in, its keys are left to it; otherwise they would be
        // reported as keys and again as text.
        if (GameHost.Current.Interface.IsTyping)
            return;
        foreach (KeyCode key in GameHost.Current.Input.PressedKeys)
            Tell($"key {key}");
    }

    /// <summary>
    /// The engine counts Y from the bottom: on a screen 1080 high, 1000 becomes 80.
    /// </summary>
    private static string Describe(Vector2 position) => $"{position.X},{GameHost.Current.Screen.Size.Y - position.Y}";

    private void Tell(string what)
    {
        _label.Text = what;
        Log.Information($"Input: {what}");
    }
}
