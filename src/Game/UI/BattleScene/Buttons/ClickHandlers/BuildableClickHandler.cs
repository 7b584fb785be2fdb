using Ironwake.UI.Sound;

namespace Ironwake.UI.BattleScene.Buttons.ClickHandlers;

/// <summary>What a tap on a build button does. A refusal is always spoken.</summary>
public abstract class BuildableClickHandler(BattleHudArgs args)
{
    protected BattleHudArgs Args => args;

    protected void RefuseAsUnaffordable() => Refuse(PrioritisedSoundKeys.Events.Drones.NotEnoughDronesToBuild);

    protected void Refuse(PrioritisedSoundKey reason)
    {
        args.UIManager.HideSlotsIfCannotAffordable();
        args.Announcer.PlaySound(reason);
    }
}
