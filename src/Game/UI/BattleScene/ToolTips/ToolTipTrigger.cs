using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene.ToolTips;

/// <summary>Has the tooltip explain its object when the pointer has rested there for a moment.</summary>
/// <param name="key">In the battle's table of texts.</param>
public sealed class ToolTipTrigger(string key) : SceneComponent, IPointerEnter, IPointerExit, IPointerDown
{
    private const float DelayInS = 0.5f;

    private DelayedCall? _showing;

    private static ToolTipManager? Window => ToolTipManager.Instance.Exists() ? ToolTipManager.Instance : null;

    public void OnPointerEnter(PointerEvent pointer)
    {
        // A pointer that rests has only been uncovered, as by a panel that slides away over the control.
        if (pointer.Delta == Vector2.Zero)
            return;

        _showing = CallAfter(DelayInS, () => Window?.SetAndShowToolTip(LocTableCache.BattleSceneTable.GetString(key)), TimeBase.Real);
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
