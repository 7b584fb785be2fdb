using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

/// <summary>A perk that the player took.</summary>
public sealed record GauntletPerkEntry(GauntletPerkType PerkType, GauntletGrade Grade);
