using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>A control of the settings page, tied to what it edits.</summary>
/// <param name="IsChanged">Whether the control differs from the stored setting.</param>
public sealed record InGameSetting(Func<bool> IsChanged, Action Store, Action Reset)
{
    public static InGameSetting Of<T>(IBroadcastingProperty<T> working, Action<T> show, Func<T> load, Action<T> store, Action onChanged)
    {
        working.ValueChanged += (_, _) => onChanged();
        return new(() => !EqualityComparer<T>.Default.Equals(working.Value, load()), () => store(working.Value), () => show(load()));
    }
}
