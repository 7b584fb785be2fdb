using Ironwake.Buildables;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Lets the button of what the informator shows look chosen.</summary>
public sealed class BuildableButtonColourController
{
    private readonly Dictionary<ITarget, IBuildableButton> _buildableToButton = [];
    private IBuildableButton? _selectedButton;

    public BuildableButtonColourController(IBroadcastingProperty<ITarget?> selectedItem, IEnumerable<IBuildableButton> buttons)
    {
        foreach (IBuildableButton button in buttons)
            _buildableToButton.TryAdd(button.Buildable, button);

        selectedItem.ValueChanged += (_, _) => Select(selectedItem.Value);
    }

    private void Select(ITarget? item)
    {
        _selectedButton?.IsSelected = false;
        _selectedButton = item is null ? null : _buildableToButton.GetValueOrDefault(item);
        _selectedButton?.IsSelected = true;
    }
}
