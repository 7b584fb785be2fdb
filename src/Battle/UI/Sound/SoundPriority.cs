namespace Ironwake.UI.Sound;

/// <summary>How urgent an announcement is.</summary>
public enum SoundPriority
{
    VeryLow = 1,
    Low = 2,
    Normal = 3,
    High = 4,
    VeryHigh = 5,
}
