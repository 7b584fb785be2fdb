using Ironwake.Buildables;

namespace Ironwake.Targets.TargetTrackers.UserChosen;

/// <summary>What buttons and double clicks need in order to choose a target for the whole cruiser.</summary>
public interface IUserChosenTargetHelper
{
    event EventHandler? UserChosenTargetChanged;

    ITarget? UserChosenTarget { get; }

    /// <summary>Chooses the target, or drops it if it is the chosen one.</summary>
    void ToggleChosenTarget(ITarget target);
}
