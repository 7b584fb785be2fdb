using Ironwake.Data.Models;
using Ironwake.Engine.Input;
using Ironwake.UI.Panels;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Lets the player choose the keys for battle. Changes stay in the rows until they are saved or thrown away.</summary>
public sealed partial class HotkeysPanel : Panel
{
    private readonly SettableBroadcastingProperty<bool> _isDirty = new(false);
    private HotkeysModel _hotkeysModel = null!;

    public event EventHandler<HotkeyRowEnabledEventArgs>? RowEnabled;

    /// <summary>Whether a row differs from the saved game.</summary>
    public IBroadcastingProperty<bool> IsDirty => _isDirty;

    public void Initialise(HotkeysModel hotkeysModel)
    {
        _hotkeysModel = hotkeysModel;
        foreach (Binding binding in Bindings)
        {
            HotkeyRow row = binding.Row;
            row.Initialise(InputIW.Instance, binding.Read(hotkeysModel)[0], this);
            row.Enabled += (_, _) => RowEnabled?.Invoke(this, new HotkeyRowEnabledEventArgs(row));
            row.Value.Key.ValueChanged += (_, _) => UpdateIsDirty();
        }
    }

    /// <summary>Writes the rows into the saved game.</summary>
    public void UpdateHotkeysModel()
    {
        foreach (Binding binding in OrderBindings)
            binding.Write(_hotkeysModel, binding.Key);
        ApplySlotHotkeysToAllBuildables([.. SlotBindings.Select(binding => binding.Key)]);
        UpdateIsDirty();
    }

    /// <param name="slotKeys">One for each of the five places of a menu.</param>
    public void ApplySlotHotkeysToAllBuildables(params KeyCode[] slotKeys)
    {
        foreach ((Binding binding, KeyCode key) in SlotBindings.Zip(slotKeys))
            binding.Write(_hotkeysModel, key);
    }

    public void ResetToDefaults() => ResetToModel(HotkeysModel.CreateDefault());

    public void ResetToSavedState() => ResetToModel(_hotkeysModel);

    /// <summary>Changes only the rows.</summary>
    public void ResetToModel(HotkeysModel model)
    {
        foreach (Binding binding in Bindings)
            binding.Row.ResetToDefaults(binding.Read(model)[0]);
    }

    private void UpdateIsDirty() => _isDirty.Value = Bindings.Any(binding => binding.Read(_hotkeysModel).Any(saved => saved != binding.Key));
}
