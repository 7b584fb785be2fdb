namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>The keys of the battle's hints in the common table.</summary>
public static class Hints
{
    public const string AIR_FACTORY_RESPONSE_HINT = "Hints/AirFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_HINT = "Hints/NavalFactoryResponse";
    public const string OFFENSIVE_RESPONSE_HINT = "Hints/OffensiveResponse";
    public const string FACTORY_COMPLETED_HINT = "Hints/FactoryCompleted";
    public const string UNIT_CHOSEN_HINT = "Hints/UnitChosen";
    public const string PLAYER_DAMAGED_HINT = "Hints/PlayerDamaged";
}
