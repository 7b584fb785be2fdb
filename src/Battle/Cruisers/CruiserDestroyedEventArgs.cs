namespace Ironwake.Cruisers;

/// <summary>Says who has won.</summary>
public sealed class CruiserDestroyedEventArgs(bool wasPlayerVictory) : EventArgs
{
    public bool WasPlayerVictory { get; } = wasPlayerVictory;
}
