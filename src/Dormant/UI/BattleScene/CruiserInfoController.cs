/*
 * Ties a block of the interface to one cruiser, handing the cruiser to the health bar and its
 * status to the drone count. The count then follows the status's property until
 * DisposeManagedState unhooks it.
 */
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene;

/// <summary>A block with a cruiser's health and drones. No battle of the game shows one.</summary>
public sealed class CruiserInfoController(HealthBarController cruiserHealthBar, NumOfDronesController numOfDrones) : SceneComponent
{
    public IButton NumOfDronesButton => numOfDrones;

    public void Initialise(ICruiser cruiser)
    {
        cruiserHealthBar.Initialise(cruiser);
        numOfDrones.Initialise(cruiser.Status);
    }
}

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
        // ValueChanged tells only of later changes, so the first number is shown by hand.
        Show(this, EventArgs.Empty);
    }

    /// <summary>
    /// Does nothing if Initialise never ran.
    /// </summary>
    public void DisposeManagedState() => _numOfDrones?.ValueChanged -= Show;

    public void OnPointerClick(PointerEvent pointer) => Clicked?.Invoke(this, EventArgs.Empty);

    /// <summary>
    /// The property can't be null here, as Initialise sets it before anything calls this.
    /// </summary>
    private void Show(object? sender, EventArgs e) => NumOfDronesText.Text = $"{_numOfDrones!.Value}";
}
