namespace Ironwake.UI;

/// <summary>Something that announces when it is pressed and let go.</summary>
public interface IPointerUpDownEmitter
{
    event EventHandler? PointerDown;

    event EventHandler? PointerUp;
}
