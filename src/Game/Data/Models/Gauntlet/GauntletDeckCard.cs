using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

/// <summary>A building or unit that the player may use during a Gauntlet run.</summary>
public sealed record GauntletDeckCard(BuildableKey Key, GauntletVariantType Variant = GauntletVariantType.None);
