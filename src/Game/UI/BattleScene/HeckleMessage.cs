using Ironwake.Engine;

namespace Ironwake.UI.BattleScene;

// PENDING(hud): all of it.
public sealed class HeckleMessage : SceneComponent
{
    public event EventHandler? ManuallyDismissed { add { } remove { } }

    public void Initialise() { }

    public void Show(int heckleIndex) { }

    public void ShowText(string text, float durationInS) { }
}
