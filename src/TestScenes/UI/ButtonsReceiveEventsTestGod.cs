using Ironwake.UI;
using Ironwake.UI.Sound;

namespace Ironwake.Scenes.Test.UI;

/// <summary>Every button of the scene writes a line to the log.</summary>
internal sealed class ButtonsReceiveEventsTestGod : SceneComponent
{
    public int NumOfClicks { get; private set; }

    protected override void OnCreated()
    {
        foreach (CanvasGroupButton button in SceneObject.Scene!.FindAll<CanvasGroupButton>())
            button.Initialise(InterfaceSounds.Of(this), SweetAction);
    }

    private void SweetAction()
    {
        NumOfClicks++;
        Log.Information(nameof(SweetAction));
    }
}
