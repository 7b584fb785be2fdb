/*
 * Sends the scene's aircraft on patrol and sets the health of all of them together, which decides
 * how they smoke. Setup gathers them, gives each a route and begins its construction; when the
 * last has completed, the group drops to its starting health. The button methods use the same
 * helper with other shares.
 */
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Effects.Smokes;

/// <summary>Patrolling aircraft whose health, and so their smoke, the buttons set.</summary>
internal sealed class AircraftSmokeIntensityTestGod : TestGodBase
{
    private const float StartingHealthProportion = 0.1f;
    private const float AltitudeSpreadInM = 1;

    /// <summary>
    /// Empty until Setup has run, so a button pressed earlier changes nothing.
    /// </summary>
    private List<TestAircraftController> _aircraft = [];
    private int _numOfCompletedAircraft;

    /// <summary>The two ends of the patrol. Each aircraft flies about as high as the first.</summary>
    public required IReadOnlyList<Vector2> PatrolPoints { get; init; }

    public void WeakSmoke() => SetPlaneHealthProportion(0.9f);

    public void NormalSmoke() => SetPlaneHealthProportion(0.5f);

    public void StrongSmoke() => SetPlaneHealthProportion(0.1f);

    public void KillPlanes() => SetPlaneHealthProportion(0);

    protected override void Setup(Helper helper)
    {
        _aircraft = All<TestAircraftController>();
        foreach (TestAircraftController aircraft in _aircraft)
        {
            // One altitude is drawn per aircraft and used at both ends, so each flies level while
            // the group spreads in height. The second point's own Y is ignored.
            float altitude = FuzzCruisingAltitude(PatrolPoints[0].Y);
            aircraft.PatrolPoints = [PatrolPoints[0] with { Y = altitude }, PatrolPoints[1] with { Y = altitude }];
            Begin(aircraft).CompletedBuildable += OnAircraftCompleted;
        }
    }

    private static float FuzzCruisingAltitude(float altitudeInM) => RandomGenerator.RangeFromCenter(altitudeInM, AltitudeSpreadInM);

    private void OnAircraftCompleted(object? sender, EventArgs e)
    {
        // Acts at the last completion: of three aircraft, the first two only raise the count.
        if (++_numOfCompletedAircraft == _aircraft.Count)
            SetPlaneHealthProportion(StartingHealthProportion);
    }

    private void SetPlaneHealthProportion(float proportion) => _aircraft.ForEach(aircraft => aircraft.SetHealth(proportion));
}
