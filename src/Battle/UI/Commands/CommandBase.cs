namespace Ironwake.UI.Commands;

/// <summary>An action that says whether it can run now. Buttons hold one instead of calling its owner.</summary>
public abstract class CommandBase(Func<bool> canExecute)
{
    /// <summary>Raised when the owner says that <see cref="CanExecute"/> may have changed.</summary>
    public event EventHandler? CanExecuteChanged;

    /// <summary>Asks the owner anew at every read.</summary>
    public virtual bool CanExecute => canExecute();

    public void EmitCanExecuteChanged() => CanExecuteChanged?.Invoke(this, EventArgs.Empty);
}
