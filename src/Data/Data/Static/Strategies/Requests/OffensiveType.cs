namespace Ironwake.Data.Static.Strategies.Requests;

/// <summary>What the computer opponent attacks with.</summary>
public enum OffensiveType
{
    /// <summary>Aircraft, by way of air factories.</summary>
    Air = 0,

    /// <summary>Ships, by way of naval factories.</summary>
    Naval = 1,

    /// <summary>Offensive buildings.</summary>
    Buildings = 2,

    /// <summary>Ultra buildings.</summary>
    Ultras = 3,
}
