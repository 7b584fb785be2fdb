namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>What the game knows about the machine.</summary>
public interface ISystemInfo
{
    /// <summary>True on telephones and tablets.</summary>
    bool IsHandheld { get; }
}
