using Ironwake.Utils.Properties;

namespace Ironwake.Buildables.Colours;

/// <summary>Has the target tinted that the details panel shows.</summary>
public sealed class UserTargetTracker
{
    private readonly IBroadcastingProperty<ITarget?> _itemShownInInformator;
    private readonly UserTargetsColourChanger _userTargets;

    public UserTargetTracker(IBroadcastingProperty<ITarget?> itemShownInInformator, UserTargetsColourChanger userTargets)
    {
        _itemShownInInformator = itemShownInInformator;
        _userTargets = userTargets;
        _itemShownInInformator.ValueChanged += OnShownItemChanged;
    }

    // Menus show templates too, which must keep their colour.
    private void OnShownItemChanged(object? sender, EventArgs e) =>
        _userTargets.SelectedTarget = _itemShownInInformator.Value is { IsInScene: true } target ? target : null;
}
