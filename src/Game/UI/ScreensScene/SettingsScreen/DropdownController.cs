using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>The base of what translates between a value and an entry of the drop-down on its object.</summary>
public abstract class DropdownController : SceneComponent
{
    /// <summary>−1 while a value is set that isn't offered.</summary>
    public int SelectedIndex
    {
        get => Dropdown.Index;
        protected set => Dropdown.Index = value;
    }

    private Dropdown Dropdown => SceneObject.GetRequiredComponent<Dropdown>();

    protected void Fill(IEnumerable<DropdownOption> entries, int selectedIndex)
    {
        Dropdown.SetOptions(entries);
        Dropdown.SetSilently(selectedIndex);
        Dropdown.Changed -= OnChanged;
        Dropdown.Changed += OnChanged;
    }

    protected virtual void OnSelectionChanged() { }

    private void OnChanged(int index) => OnSelectionChanged();
}
