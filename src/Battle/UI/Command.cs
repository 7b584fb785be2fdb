namespace Ironwake.UI;

/// <summary>An action that says whether it can run now. Buttons hold one instead of calling its owner.</summary>
public abstract class CommandBase(Func<bool> canExecute)
{
    /// <summary>Raised when the owner says that <see cref="CanExecute"/> may have changed.</summary>
    public event EventHandler? CanExecuteChanged;

    /// <summary>Asks the owner anew at every read.</summary>
    public bool CanExecute => canExecute();

    public void EmitCanExecuteChanged() => CanExecuteChanged?.Invoke(this, EventArgs.Empty);
}

/// <summary>A command without a parameter.</summary>
public sealed class Command(Action action, Func<bool> canExecute) : CommandBase(canExecute)
{
    /// <summary>Runs the action, also while <see cref="CommandBase.CanExecute"/> is false.</summary>
    public void Execute() => action();

    public void ExecuteIfPossible()
    {
        if (CanExecute)
            Execute();
    }
}

/// <summary>A command that is given a value, such as the amount of health to restore.</summary>
public class ParameterisedCommand<T>(Action<T> action, Func<bool> canExecute) : CommandBase(canExecute)
{
    /// <summary>Runs the action, also while <see cref="CommandBase.CanExecute"/> is false.</summary>
    public void Execute(T parameter) => action(parameter);
}
