namespace Ironwake.Gauntlet;

/// <summary>Takes the crates that come aboard.</summary>
public interface ITreasureCollector
{
    /// <summary>False while another choice is open; the crate then stays where it is.</summary>
    bool TryCollect(int crateCount);
}
