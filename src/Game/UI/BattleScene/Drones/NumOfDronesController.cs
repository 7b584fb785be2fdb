using Ironwake.Cruisers;
using Ironwake.Engine.Interface;
using Ironwake.Utils;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.Drones;

/// <summary>A plain count of a cruiser's drones that can be clicked.</summary>
public sealed class NumOfDronesController : Togglable, IManagedDisposable, IButton, IPointerClick
{
    private IBroadcastingProperty<int>? _numOfDrones;

    public event EventHandler? Clicked;

    public required Label NumOfDronesText { get; init; }

    public void Initialise(ICruiserStatus status)
    {
        Initialise();
        _numOfDrones = status.NumOfDrones;
        _numOfDrones.ValueChanged += Show;
        Show(this, EventArgs.Empty);
    }

    public void DisposeManagedState() => _numOfDrones?.ValueChanged -= Show;

    public void OnPointerClick(PointerEvent pointer) => Clicked?.Invoke(this, EventArgs.Empty);

    private void Show(object? sender, EventArgs e) => NumOfDronesText.Text = $"{_numOfDrones!.Value}";
}
