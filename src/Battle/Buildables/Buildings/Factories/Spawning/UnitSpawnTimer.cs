using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

/// <inheritdoc cref="IUnitSpawnTimer"/>
public sealed class UnitSpawnTimer : IUnitSpawnTimer
{
    private readonly ITime _time;
    private float _timeWhenFactoryWasClearInS = float.MinValue;
    private float _timeWhenUnitWasChosenInS = float.MinValue;

    public UnitSpawnTimer(IFactory factory, ITime time)
    {
        _time = time;
        factory.NewUnitChosen += (_, _) => _timeWhenUnitWasChosenInS = _time.TimeSinceGameStartInS;
        factory.UnitCompleted += OnFactoryClear;
        factory.UnitUnderConstructionDestroyed += OnFactoryClear;
    }

    public float TimeSinceFactoryWasClearInS => _time.TimeSinceGameStartInS - _timeWhenFactoryWasClearInS;

    public float TimeSinceUnitWasChosenInS => _time.TimeSinceGameStartInS - _timeWhenUnitWasChosenInS;

    private void OnFactoryClear(object? sender, EventArgs e) => _timeWhenFactoryWasClearInS = _time.TimeSinceGameStartInS;
}
