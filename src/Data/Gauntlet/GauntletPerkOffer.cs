using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>A perk that the player may take.</summary>
public readonly record struct GauntletPerkOffer(GauntletPerkType PerkType, GauntletGrade Grade)
{
    public GauntletPerkEntry ToEntry() => new(PerkType, Grade);
}
