namespace Ironwake.UI;

/// <summary>Something that announces clicks on itself.</summary>
public interface IClickableEmitter
{
    event EventHandler? Clicked;
}
