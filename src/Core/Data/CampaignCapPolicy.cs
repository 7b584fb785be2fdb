using Ironwake.Data.Static;

namespace Ironwake.Data;

/// <summary>How far this edition of the game lets the campaign go.</summary>
public static class CampaignCapPolicy
{
    public static int MaxCampaignLevel { get; private set; } = StaticData.NUM_OF_LEVELS;

    public static bool IsLimitedEdition => MaxCampaignLevel < StaticData.NUM_OF_LEVELS;

    public static string BuildTag => IsLimitedEdition ? $"LIMIT_{MaxCampaignLevel}" : "FULL";

    /// <param name="cap">The last level; without one the campaign is whole.</param>
    public static void Initialise(int? cap = null) => MaxCampaignLevel = cap ?? StaticData.NUM_OF_LEVELS;

    /// <summary>Whether the campaign ends with this level.</summary>
    public static bool IsAtCap(int levelNum) => levelNum >= MaxCampaignLevel;
}
