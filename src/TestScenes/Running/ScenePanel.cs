/*
 * Builds a panel in the top left corner with the scene's name, the keys and a button for each
 * control, and lets F1 hide or show it. The controls are read once, on creation, so SceneOpener
 * adds the panel only after it has looked for them.
 */
using System.Text.RegularExpressions;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Shows a scene's name and buttons.</summary>
internal sealed partial class ScenePanel(TestScene description, IReadOnlyList<(string Name, Action Press)> controls, bool isShown)
    : SceneComponent
{
    private const string Keys = "Page down, Page up: other scenes   F5: again   F1: hide";
    private const int SortingOrder = 1000;
    private const float Width = 440;
    private const float ButtonHeight = 38;

    private SceneObject _panel = null!;

    protected override void OnCreated()
    {
        Image panel = SceneObject.Scene!.AddCanvas("ScenePanel", SortingOrder).AddPanel("Panel")
            .Pin(Anchor.TopLeft, new Vector2(16, -16), new Vector2(Width, 0))
            .StackDown(8, padding: 16);
        panel.AddLabel(description.Name, TextStyles.Heading with { Size = 20 });
        panel.AddLabel(Keys, TextStyles.Body with { Size = 14 });
        foreach ((string name, Action press) in controls)
            panel.AddButton(WordStart().Replace(name, " "), press).Sized(Width, ButtonHeight);
        _panel = panel.SceneObject;
        // Only the panel's object is switched off, not the one that carries this component, so
        // OnFrame goes on and F1 can bring the panel back.
        _panel.IsActive = isShown;
    }

    protected override void OnFrame()
    {
        if (GameHost.Current.Input.WasPressed(KeyCode.F1))
            _panel.IsActive = !_panel.IsActive;
    }

    /// <summary>
    /// Matches the empty place between a small letter and a capital or digit, so replacing it
    /// removes nothing: "FireMissile" becomes "Fire Missile". Capitals in a row stay together.
    /// </summary>
    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])")]
    private static partial Regex WordStart();
}
