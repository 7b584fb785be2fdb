using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Presentables;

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
