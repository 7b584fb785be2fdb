using Ironwake.Buildables;

namespace Ironwake.Cruisers;

/// <inheritdoc cref="ICruiserDestroyedMonitor"/>
public sealed class CruiserDestroyedMonitor : ICruiserDestroyedMonitor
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
