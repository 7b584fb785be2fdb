namespace Ironwake.Gauntlet;

/// <summary>Marks the units that carry treasure. Nobody lets them block the way.</summary>
public interface IGauntletTreasureCarrier;
