using Ironwake.Engine.Drawing;
using Ironwake.Utils.Properties;

namespace Ironwake.Buildables;

/// <summary>Tints the target that the player looks at.</summary>
public sealed class UserTargetsColourChanger
{
    private static readonly Colour Selected = Colour.FromBytes(186, 56, 32);

    public ITarget? SelectedTarget
    {
        set
        {
            // Everything in the battle is a black silhouette.
            field?.Color = Colour.Black;
            field = value;
            field?.Color = Selected;
        }
    }
}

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
