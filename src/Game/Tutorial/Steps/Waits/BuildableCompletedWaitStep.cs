using Ironwake.Buildables;
using Ironwake.Tutorial.Providers;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits for a building or unit. One that is ready already, or lost, holds nothing up.</summary>
public sealed class BuildableCompletedWaitStep(TutorialStepArgs args, IItemProvider<IBuildable> buildableProvider) : TutorialStep(args)
{
    private IBuildable _buildable = null!;

    protected override void OnStarted()
    {
        if (buildableProvider.FindItem() is not { BuildableState: not BuildableState.Completed, IsDestroyed: false } buildable)
        {
            OnCompleted();
            return;
        }

        _buildable = buildable;
        _buildable.CompletedBuildable += OnWorkEnded;
        _buildable.Destroyed += OnWorkEnded;
    }

    private void OnWorkEnded(object? sender, EventArgs e)
    {
        _buildable.CompletedBuildable -= OnWorkEnded;
        _buildable.Destroyed -= OnWorkEnded;
        OnCompleted();
    }
}
