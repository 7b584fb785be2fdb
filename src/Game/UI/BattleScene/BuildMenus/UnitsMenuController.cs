using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Buttons.ClickHandlers;

namespace Ironwake.UI.BattleScene.BuildMenus;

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
