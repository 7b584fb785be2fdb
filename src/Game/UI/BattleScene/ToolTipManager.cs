using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene;

/// <summary>The one window that says beside the pointer what a control does.</summary>
public sealed class ToolTipManager : SceneComponent
{
    /// <summary>From the pointer to the window, in shares of the window's size.</summary>
    private static readonly Vector2 Clearance = new(0.04f, 0.5f);

    public static ToolTipManager? Instance { get; private set; }

    public required Label TextComponent { get; init; }

    /// <summary>The room to the left and right of the text, together.</summary>
    public required float PaddingInUnits { get; init; }

    /// <summary>The window opens towards the middle of the screen.</summary>
    public void SetAndShowToolTip(string message)
    {
        Vector3 mouse = InputIW.Instance.MousePosition;
        Vector2 middle = GameHost.Current.Screen.Size / 2;

        SceneObject.IsActive = true;
        TextComponent.Text = message;

        RectTransform window = SceneObject.RectTransform!;
        window.Width = TextComponent.GetContentSize(float.MaxValue).X + PaddingInUnits;
        window.Pivot = new Vector2(
            mouse.X < middle.X ? -Clearance.X : 1 + Clearance.X, mouse.Y < middle.Y ? -Clearance.Y : 1 + Clearance.Y);
        Transform.Position2D = new Vector2(mouse.X, mouse.Y);
    }

    public void HideToolTip()
    {
        SceneObject.IsActive = false;
        TextComponent.Text = "";
    }

    protected override void OnCreated()
    {
        if (Instance.Exists())
            SceneObject.Destroy();
        else
            Instance = this;
    }

    protected override void OnFirstFrame() => HideToolTip();
}

/// <summary>Has the tooltip explain its object when the pointer has rested there for a moment.</summary>
/// <param name="key">In the battle's table of texts.</param>
public sealed class ToolTipTrigger(string key) : SceneComponent, IPointerEnter, IPointerExit, IPointerDown
{
    private const float DelayInS = 0.5f;

    private DelayedCall? _showing;

    public string Key { get; set; } = key;

    private static ToolTipManager? Window => ToolTipManager.Instance.Exists() ? ToolTipManager.Instance : null;

    public void OnPointerEnter(PointerEvent pointer)
    {
        // A pointer that rests has only been uncovered, as by a panel that slides away over the control.
        if (pointer.Delta == Vector2.Zero)
            return;

        _showing = CallAfter(DelayInS, () => Window?.SetAndShowToolTip(LocTableCache.BattleSceneTable.GetString(Key)), TimeBase.Real);
    }

    public void OnPointerExit(PointerEvent pointer) => Withdraw();

    public void OnPointerDown(PointerEvent pointer) => Withdraw();

    protected override void OnDisabled() => Withdraw();

    private void Withdraw()
    {
        if (_showing is null)
            return;

        _showing.Cancel();
        _showing = null;
        Window?.HideToolTip();
    }
}

/// <summary>Lets the image on its object and the tooltip's text be seen only while the player's switch for them is on.</summary>
public sealed class ToolTipActivator : SceneComponent
{
    public required ToggleController ToggleController { get; init; }

    public required SceneObject ToolTipTextDisplay { get; init; }

    /// <summary>Follows the initialisation of the switch.</summary>
    public void Initialise()
    {
        ToggleController.IsChecked.ValueChanged += (_, _) => Apply();
        Apply();
    }

    private void Apply() =>
        ToolTipTextDisplay.IsActive = SceneObject.GetRequiredComponent<Image>().IsEnabled = ToggleController.IsChecked.Value;
}
