using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial.Explanation;

// PENDING(issue 15): the tutorial's text; this is only what the hints need of it.
public sealed class TextDisplayer(Label label)
{
    public string Text => label.Text;

    public void DisplayText(string text) => label.Text = text;
}
