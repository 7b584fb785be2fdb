using Ironwake.Utils.Properties;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until a property has a value. It may have it already.</summary>
public abstract class ValueWaitStep<T>(TutorialStepArgs args, IBroadcastingProperty<T> property, T desiredValue) : TutorialStep(args)
{
    protected sealed override void OnStarted()
    {
        property.ValueChanged += OnValueChanged;
        OnValueChanged(this, EventArgs.Empty);
    }

    private void OnValueChanged(object? sender, EventArgs e)
    {
        if (!EqualityComparer<T>.Default.Equals(property.Value, desiredValue))
            return;

        property.ValueChanged -= OnValueChanged;
        OnCompleted();
    }
}
