using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>A menu with a button for each of its buildings or units. One that is shown for a building closes when that is lost.</summary>
public abstract class BuildablesMenuController<TButton, TBuildable> : PresentableController, IBuildablesMenu
    where TButton : BuildableButtonController
    where TBuildable : class, IBuildable
{
    private IBuilding? _owner;

    /// <summary>Puts a blank button at the end of the row.</summary>
    public required Func<TButton> AddButton { get; init; }

    public virtual IReadOnlyList<BuildableButtonController> BuildableButtons => Buttons;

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

/// <summary>A row of buttons for things to build.</summary>
public interface IBuildablesMenu : IPresentable, IDismissableEmitter, IStageObject
{
    /// <summary>From left to right.</summary>
    IReadOnlyList<BuildableButtonController> BuildableButtons { get; }
}

/// <summary>The units of one category. It is presented with the factory that is to make them.</summary>
public sealed class UnitsMenuController : BuildablesMenuController<UnitButtonController, IUnit>
{
    private UnitClickHandler _clickHandler = null!;

    public void Initialise(BattleHudArgs args, IEnumerable<IBuildableWrapper<IUnit>> units, UnitClickHandler clickHandler)
    {
        _clickHandler = clickHandler;
        Initialise(args, units);
    }

    protected override void InitialiseBuildableButton(UnitButtonController button, IBuildableWrapper<IUnit> buildable) =>
        button.Initialise(Args, buildable, _clickHandler);
}
