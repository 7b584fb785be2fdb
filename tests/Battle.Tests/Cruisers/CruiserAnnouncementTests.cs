/*
 * Tests which sounds announce attacks on a cruiser and ultras started by the enemy. The monitors
 * under test listen to events of a substitute cruiser, and the keys they pass to the sound player
 * are gathered in _sounds in order of play. The tests move _now by hand, so the debouncer's pause
 * passes without waiting. A monitor has to exist before an event is raised, or it hears nothing of
 * it.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;
using Sounds = Ironwake.UI.Sound.PrioritisedSoundKeys.Events;

namespace Ironwake.Tests.Cruisers;

public sealed class CruiserAnnouncementTests
{
    private const float PauseInS = 30;

    private readonly ICruiser _cruiser = Substitute.For<ICruiser>();
    private readonly IPrioritisedSoundPlayer _soundPlayer = Substitute.For<IPrioritisedSoundPlayer>();
    private readonly List<PrioritisedSoundKey> _sounds = [];
    private readonly Debouncer _debouncer;
    private float _now;

    public CruiserAnnouncementTests()
    {
        // Arg.Do sees calls made after this set-up, so it comes before any monitor is created.
        _soundPlayer.PlaySound(Arg.Do<PrioritisedSoundKey>(_sounds.Add));
        ITimeSinceGameStartProvider time = Substitute.For<ITimeSinceGameStartProvider>();
        // The lambda runs at each read; a plain value would freeze the clock at zero.
        time.TimeSinceGameStartInS.Returns(_ => _now);
        _debouncer = new Debouncer(time, PauseInS);
    }

    [Fact]
    public void HitsOnHullAndBuildingsAreAnnouncedNowAndThenAndHeavyDamageAtOnce()
    {
        _cruiser.MaxHealth.Returns(100);
        _ = new CruiserEventMonitor(new HealthThresholdMonitor(_cruiser, 0.5f), new CruiserDamageMonitor(_cruiser), _soundPlayer, _debouncer);
        IBuilding building = Start(BuildingCategory.Defence);

        Hit(building);
        Hit(_cruiser);
        // 40 of 100 is below the threshold of 0.5, and this sound comes although the pause after
        // the first hit isn't over.
        _cruiser.Health.Returns(40);
        _cruiser.HealthChanged += Raise.Event();
        _now += PauseInS + 1;
        _cruiser.BuildingMonitor.BuildingDestroyed += Raise.EventWith(new BuildingDestroyedEventArgs(building));
        // The pause has ended at 31 s, so silence here means that a destroyed building is no
        // longer listened to.
        Hit(building);
        Assert.Equal([Sounds.Cruiser.UnderAttack, Sounds.Cruiser.SignificantlyDamaged], _sounds);

        Hit(_cruiser);
        Assert.Equal(Sounds.Cruiser.UnderAttack, _sounds[^1]);
    }

    [Fact]
    public void ThePlayerIsWarnedOfUltrasOfBothKinds()
    {
        _ = new UltrasConstructionMonitor(_cruiser, _soundPlayer, _debouncer);
        Start(BuildingCategory.Offence);
        Assert.Empty(_sounds);

        Start(BuildingCategory.Ultra);
        Start(BuildingCategory.Ultra);
        // The second building started within the pause and stayed silent; 31 s later the unit is
        // announced.
        _now += PauseInS + 1;
        IUnit battleship = Substitute.For<IUnit>();
        battleship.IsUltra.Returns(true);
        _cruiser.UnitMonitor.UnitStarted += Raise.EventWith(new UnitStartedEventArgs(battleship));

        Assert.Equal([Sounds.EnemyStartedUltra, Sounds.EnemyStartedUltra], _sounds);
    }

    private static void Hit(ITarget target) => target.Damaged += Raise.Event<EventHandler<DamagedEventArgs>>(target, new DamagedEventArgs(null));

    private IBuilding Start(BuildingCategory category)
    {
        IBuilding building = Substitute.For<IBuilding>();
        building.Category.Returns(category);
        _cruiser.BuildingMonitor.BuildingStarted += Raise.EventWith(new BuildingStartedEventArgs(building));
        return building;
    }
}
