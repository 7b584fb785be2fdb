namespace Ironwake.UI;

/// <summary>A panel or menu that can be sent away.</summary>
public interface IDismissableEmitter
{
    event EventHandler? Dismissed;
}
