using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene;

/// <summary>A piece of the interface that is shown and sent away together with those inside it.</summary>
public interface IPresentable
{
    bool IsPresented { get; }

    /// <param name="activationParameter">What it is shown for. Those inside it are told the same.</param>
    void OnPresenting(object? activationParameter);

    void OnDismissing();
}

/// <summary>The state of a presentable, and those inside it. They hear of a change in the order in which they were added.</summary>
public sealed class PresentableComponent : IPresentable, IDismissableEmitter
{
    private readonly List<IPresentable> _childPresentables = [];

    public event EventHandler? Dismissed;

    public bool IsPresented { get; set; }

    public void AddChildPresentable(IPresentable child) => _childPresentables.Add(child);

    public void OnPresenting(object? activationParameter)
    {
        IsPresented = true;
        foreach (IPresentable child in _childPresentables)
            child.OnPresenting(activationParameter);
    }

    public void OnDismissing()
    {
        IsPresented = false;
        foreach (IPresentable child in _childPresentables)
            child.OnDismissing();

        Dismissed?.Invoke(this, EventArgs.Empty);
    }
}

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

/// <summary>A clickable element that comes and goes with its menu. It has no click sound of its own.</summary>
public class ClickablePresentableController : ElementWithClickSound, IPresentable, IDismissableEmitter
{
    private PresentableComponent _presentableComponent = new();

    public event EventHandler? Dismissed;

    public bool IsPresented => _presentableComponent.IsPresented;

    protected override SoundKey? ClickSound => null;

    public override void Initialise(SingleSoundPlayer? soundPlayer, Action? clickAction = null, IDismissableEmitter? parent = null)
    {
        base.Initialise(soundPlayer, clickAction, parent);
        _presentableComponent = new PresentableComponent();
    }

    public void AddChildPresentable(IPresentable child) => _presentableComponent.AddChildPresentable(child);

    public virtual void OnPresenting(object? activationParameter) => _presentableComponent.OnPresenting(activationParameter);

    public virtual void OnDismissing()
    {
        _presentableComponent.OnDismissing();
        Dismissed?.Invoke(this, EventArgs.Empty);
    }
}
