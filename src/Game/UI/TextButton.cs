using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI;

/// <summary>A button whose text grows faint while it is off.</summary>
public class TextButton : ElementWithClickSound
{
    private Label? _text;

    protected override Graphic? Graphic => _text;

    public void Initialise(SingleSoundPlayer soundPlayer, IDismissableEmitter? parent)
    {
        base.Initialise(soundPlayer, null, parent);
        _text = SceneObject.GetComponentInChildren<Label>(includeInactive: true);
    }
}
