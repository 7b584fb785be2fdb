using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial;

/// <summary>The words on the explanation panel. New words bring the panel out.</summary>
public sealed class TextDisplayer : SceneComponent
{
    private SceneObject _parent = null!;
    private Label _text = null!;

    public event EventHandler? TextChanged;

    public string Text => _text.Text;

    public void Initialise(SceneObject parent)
    {
        _parent = parent;
        _text = SceneObject.GetComponentsInChildren<Label>(includeInactive: true)[0];
        _text.Text = "";
    }

    public void DisplayText(string text)
    {
        _parent.IsActive = true;
        _text.Text = text;
        TextChanged?.Invoke(this, EventArgs.Empty);
    }
}
