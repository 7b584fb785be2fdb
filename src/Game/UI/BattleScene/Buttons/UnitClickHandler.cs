using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Orders;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Sets a factory to a unit. A tap on the one that it makes already pauses it, or lets it go on.</summary>
public sealed class UnitClickHandler(BattleHudArgs args) : BuildableClickHandler(args)
{
    public void HandleClick(bool canAfford, IBuildableWrapper<IUnit> unit, IFactory factory)
    {
        Args.UISoundPlayer.PlaySound(factory.UnitSelectedSound);
        Args.UIManager.ShowUnitDetails(unit.Buildable);

        if (canAfford)
            Order(unit, factory);
        else if (factory.BuildableState == BuildableState.Completed)
            RefuseAsUnaffordable();
        else
            Refuse(PrioritisedSoundKeys.Events.IncompleteFactory);
    }

    private void Order(IBuildableWrapper<IUnit> unit, IFactory factory)
    {
        // Asked first, for an order that is carried out elsewhere has had no effect yet.
        bool isPausing = factory.UnitWrapper == unit && !factory.IsUnitPaused.Value;
        FactoryProvider.Orders.ToggleUnit(factory, unit);
        if (!isPausing && Args.PlayerCruiser.Status.IsPopulationLimitReached.Value && factory.UnitUnderConstruction is null)
            Args.Announcer.PlaySound(PrioritisedSoundKeys.Events.PopulationLimitReached);
    }
}
