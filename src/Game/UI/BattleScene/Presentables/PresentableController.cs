namespace Ironwake.UI.BattleScene.Presentables;

/// <summary>The base of menus and screens.</summary>
public class PresentableController : SceneBehaviourWrapper, IPresentable, IDismissableEmitter
{
    private PresentableComponent _presentableComponent = new();

    /// <summary>Raised when all inside it have been dismissed.</summary>
    public event EventHandler? Dismissed;

    public bool IsPresented => _presentableComponent.IsPresented;

    /// <summary>Starts over: not presented, and with nothing inside.</summary>
    public void Initialise() => _presentableComponent = new PresentableComponent();

    public void AddChildPresentable(IPresentable child) => _presentableComponent.AddChildPresentable(child);

    public virtual void OnPresenting(object? activationParameter) => _presentableComponent.OnPresenting(activationParameter);

    public virtual void OnDismissing()
    {
        _presentableComponent.OnDismissing();
        Dismissed?.Invoke(this, EventArgs.Empty);
    }
}
