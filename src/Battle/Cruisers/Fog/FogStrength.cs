namespace Ironwake.Cruisers.Fog;

/// <summary>How much of a cruiser its fog hides from the player.</summary>
public enum FogStrength
{
    /// <summary>For the player's own cruiser, which stays in sight.</summary>
    Weak = 0,
    Strong = 1,
}
