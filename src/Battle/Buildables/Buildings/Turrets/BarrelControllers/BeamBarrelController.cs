using Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Keeps up a beam for a while and then lets it rest. It fires anew in each step of the beam.</summary>
public abstract class BeamBarrelController(BarrelSettings settings) : BarrelController(settings)
{
    private bool _isBeamOn;

    protected abstract float BeamDurationInS { get; }

    protected abstract float RestDurationInS { get; }

    /// <summary>Only the beginning of a beam looks like a shot.</summary>
    public sealed override void ShowShot()
    {
        if (!_isBeamOn)
            base.ShowShot();
        _isBeamOn = true;
    }

    protected abstract void StopBeam();

    protected sealed override FireIntervalManager CreateFireIntervalManager() => FireIntervalManager.ForBeams(
        new DurationProvider(() => BeamDurationInS), new DurationProvider(() => RestDurationInS));

    protected sealed override void CeaseFire()
    {
        if (_isBeamOn)
            StopBeam();
        _isBeamOn = false;
    }
}
