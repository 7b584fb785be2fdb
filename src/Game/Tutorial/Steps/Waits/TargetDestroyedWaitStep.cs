using Ironwake.Buildables;
using Ironwake.Tutorial.Providers;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until a target is destroyed. It may be gone already.</summary>
public sealed class TargetDestroyedWaitStep(TutorialStepArgs args, IItemProvider<ITarget> targetProvider) : TutorialStep(args)
{
    protected override void OnStarted()
    {
        if (targetProvider.FindItem() is { IsDestroyed: false } target)
            target.Destroyed += OnDestroyed;
        else
            OnCompleted();
    }

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        e.DestroyedTarget.Destroyed -= OnDestroyed;
        OnCompleted();
    }
}
