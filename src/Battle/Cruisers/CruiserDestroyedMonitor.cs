using Ironwake.Buildables;

namespace Ironwake.Cruisers;

/// <summary>Says who has won.</summary>
public sealed class CruiserDestroyedEventArgs(bool wasPlayerVictory) : EventArgs
{
    public bool WasPlayerVictory { get; } = wasPlayerVictory;
}

/// <summary>Reports the first cruiser that is lost, and no other.</summary>
public sealed class CruiserDestroyedMonitor
{
    private readonly ICruiser _playerCruiser;
    private readonly ICruiser _aiCruiser;

    public CruiserDestroyedMonitor(ICruiser playerCruiser, ICruiser aiCruiser)
    {
        _playerCruiser = playerCruiser;
        _aiCruiser = aiCruiser;
        _playerCruiser.Destroyed += OnDestroyed;
        _aiCruiser.Destroyed += OnDestroyed;
    }

    public event EventHandler<CruiserDestroyedEventArgs>? CruiserDestroyed;

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        _playerCruiser.Destroyed -= OnDestroyed;
        _aiCruiser.Destroyed -= OnDestroyed;
        CruiserDestroyed?.Invoke(this, new CruiserDestroyedEventArgs(wasPlayerVictory: e.DestroyedTarget == _aiCruiser));
    }
}
