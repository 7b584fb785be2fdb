namespace Ironwake.UI.BattleScene.Presentables;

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
