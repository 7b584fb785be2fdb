using Ironwake.Buildables;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>An order for what the informator shows. It is there only where it makes sense, and looks chosen while it holds.</summary>
public abstract class OrderButton : CanvasGroupButton, IButton
{
    /// <summary>Nothing while the button is hidden.</summary>
    protected ITarget? Item { get; private set; }

    protected BattleHudArgs Args { get; private set; } = null!;

    public virtual void Initialise(BattleHudArgs args)
    {
        Args = args;
        Initialise(args.UISoundPlayer);
    }

    /// <param name="item">Something that is alive in the battle, or nothing.</param>
    public void Refresh(ITarget? item)
    {
        Item = item is not null && AppliesTo(item) ? item : null;
        IsVisible = Item is not null;
        IsSelected = Item is not null && Holds(Item);
    }

    protected static bool IsOwn(ITarget item) => item.Faction == FactoryProvider.Role.OwnFaction;

    protected override void OnClicked()
    {
        base.OnClicked();
        if (Item is not null)
            Give(Item);
    }

    protected bool AreAllDrones(int? numOfDrones) => numOfDrones == Args.PlayerCruiser.Status.NumOfDrones.Value;

    protected abstract bool AppliesTo(ITarget item);

    protected virtual bool Holds(ITarget item) => false;

    /// <summary>What a click does.</summary>
    protected virtual void Give(ITarget item) { }
}
