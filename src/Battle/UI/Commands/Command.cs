namespace Ironwake.UI.Commands;

/// <summary>A command without a parameter.</summary>
public class Command(Action action, Func<bool> canExecute) : CommandBase(canExecute)
{
    /// <summary>Runs the action, also while <see cref="CommandBase.CanExecute"/> is false.</summary>
    public void Execute() => action();

    public void ExecuteIfPossible()
    {
        if (CanExecute)
            Execute();
    }
}
