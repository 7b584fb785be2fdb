using Ironwake.UI;

namespace Ironwake.Tutorial.Explanation;

/// <summary>OK or Done. It is there only while it can be pressed.</summary>
public sealed class ExplanationDismissButton : CanvasGroupButton
{
    protected override bool ToggleVisibility => true;
}
