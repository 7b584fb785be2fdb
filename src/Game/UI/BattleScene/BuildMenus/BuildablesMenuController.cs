using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Presentables;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>A menu with a button for each of its buildings or units. One that is shown for a building closes when that is lost.</summary>
public abstract class BuildablesMenuController<TButton, TBuildable> : PresentableController, IBuildablesMenu
    where TButton : BuildableButtonController
    where TBuildable : class, IBuildable
{
    private IBuilding? _owner;

    /// <summary>Puts a blank button at the end of the row.</summary>
    public required Func<TButton> AddButton { get; init; }

    public IReadOnlyList<IBuildableButton> BuildableButtons => Buttons;

    protected IReadOnlyList<TButton> Buttons { get; private set; } = [];

    protected BattleHudArgs Args { get; private set; } = null!;

    public override void OnPresenting(object? activationParameter)
    {
        Follow(activationParameter as IBuilding);
        base.OnPresenting(activationParameter);
    }

    public override void OnDismissing()
    {
        Follow(null);
        base.OnDismissing();
    }

    protected void Initialise(BattleHudArgs args, IEnumerable<IBuildableWrapper<TBuildable>> buildables)
    {
        Args = args;
        Buttons = [.. buildables.Select(CreateButton)];
        foreach (TButton button in Buttons)
            AddChildPresentable(button);

        IsVisible = false;
    }

    protected TButton CreateButton(IBuildableWrapper<TBuildable> buildable)
    {
        TButton button = AddButton();
        InitialiseBuildableButton(button, buildable);
        return button;
    }

    protected abstract void InitialiseBuildableButton(TButton button, IBuildableWrapper<TBuildable> buildable);

    private void Follow(IBuilding? owner)
    {
        _owner?.Destroyed -= OnOwnerDestroyed;
        _owner = owner;
        _owner?.Destroyed += OnOwnerDestroyed;
    }

    private void OnOwnerDestroyed(object? sender, DestroyedEventArgs e) => Args.UIManager.HideCurrentlyShownMenu();
}
