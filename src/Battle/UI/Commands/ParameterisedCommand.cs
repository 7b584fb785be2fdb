namespace Ironwake.UI.Commands;

/// <summary>A command that is given a value, such as the amount of health to restore.</summary>
public class ParameterisedCommand<T>(Action<T> action, Func<bool> canExecute) : CommandBase(canExecute)
{
    /// <summary>Runs the action, also while <see cref="CommandBase.CanExecute"/> is false.</summary>
    public virtual void Execute(T parameter) => action(parameter);
}
