using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>What a repair crate does for the cruiser and everything on it.</summary>
public static class GauntletLootHpRestorer
{
    public const float MaxRestoreFraction = 0.5f;

    public static void Apply(GauntletRunModel run, Cruiser playerCruiser)
    {
        playerCruiser.TryRestoreHealthFraction(MaxRestoreFraction);
        foreach (Slot slot in playerCruiser.SlotAccessor.GetEverySlot())
        {
            if (slot.Building.Value is Target building && building.IsAlive())
                building.TryRestoreHealthFraction(MaxRestoreFraction);
        }

        run.CurrentHullHp = (int)MathF.Round(playerCruiser.Health);
        run.MaxHullHp = (int)MathF.Round(playerCruiser.MaxHealth);
    }
}
