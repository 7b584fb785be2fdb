using Ironwake.Buildables;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Stands for an empty place in a build menu.</summary>
public sealed class DummyBuildableButton : DummyButton, IBuildableButton
{
    public event EventHandler? Dismissed
    {
        add { }
        remove { }
    }

    public IBuildable Buildable => throw new InvalidOperationException("An empty place has nothing to build.");

    public bool IsPresented => false;

    public bool IsSelected
    {
        set { }
    }

    public void OnPresenting(object? activationParameter) { }

    public void OnDismissing() { }
}
