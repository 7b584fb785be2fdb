using Ironwake.Buildables;
using Ironwake.UI;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Properties;
using Ironwake.Utils.Threading;

namespace Ironwake.Tutorial.Steps;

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

/// <summary>Waits until the player has opened the menu.</summary>
public sealed class MenuShownWaitStep(TutorialStepArgs args, ModalMenuController menu) : ValueWaitStep<bool>(args, menu.IsVisible, desiredValue: true);

/// <summary>Waits until the player has closed the menu.</summary>
public sealed class MenuDismissedWaitStep(TutorialStepArgs args, ModalMenuController menu) : ValueWaitStep<bool>(args, menu.IsVisible, desiredValue: false);

/// <summary>Waits until a panel has come to rest, shown or hidden.</summary>
public sealed class SlidingPanelWaitStep(TutorialStepArgs args, SlidingPanel slidingPanel, PanelState desiredState)
    : ValueWaitStep<PanelState>(args, slidingPanel.State, desiredState);

/// <summary>Waits until the camera has arrived.</summary>
public sealed class CameraAdjustmentWaitStep(TutorialStepArgs args, CameraAdjuster cameraAdjuster) : TutorialStep(args)
{
    protected override void OnStarted() => cameraAdjuster.CompletedAdjustment += OnCompletedAdjustment;

    private void OnCompletedAdjustment(object? sender, EventArgs e)
    {
        cameraAdjuster.CompletedAdjustment -= OnCompletedAdjustment;
        OnCompleted();
    }
}

/// <summary>Lets some time pass.</summary>
public sealed class DelayWaitStep(TutorialStepArgs args, IDeferrer deferrer, float waitTimeInS) : TutorialStep(args)
{
    protected override void OnStarted() => deferrer.Defer(OnCompleted, waitTimeInS);
}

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
