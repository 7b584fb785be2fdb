using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial;

/// <summary>The words on the explanation panel. New words bring the panel out.</summary>
public sealed class TextDisplayer : SceneComponent
{
    private SceneObject _parent = null!;
    private Label _text = null!;
    private bool _isWithdrawn;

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
        _isWithdrawn = false;
        TextChanged?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>The words have been read. The panel goes, unless others follow at once.</summary>
    public void Withdraw() => _isWithdrawn = true;

    protected override void OnLateFrame()
    {
        if (!_isWithdrawn)
            return;

        _isWithdrawn = false;
        _parent.IsActive = false;
    }
}
