using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles.Beams;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;

namespace Ironwake.Tests.Projectiles;

public sealed class BeamTests : ProjectileFixture
{
    private readonly ITarget _shooter = Targets.TestTarget.Create(faction: Faction.Blues);
    private readonly SceneObject _muzzle;
    private readonly LineRenderer _line = new();
    private readonly SoundSource _sound = new();
    private readonly LaserImpact _impact = new();

    public BeamTests()
    {
        FactoryProvider.SettingsManager = new SettingsManager(new SettingsModel(), () => { });
        _muzzle = Host.Scenes.Active.Create("Muzzle");
        _muzzle.AddComponent(_line);
        _muzzle.AddComponent(_sound);
        SceneObject impact = _muzzle.AddChild("Impact");
        impact.AddComponent<DummyParticleSystemGroupInitialiser>();
        impact.AddComponent(_impact);
    }

    [Fact]
    public void ALaserPassesFriendsAndBurnsTheFirstEnemyUntilItIsStopped()
    {
        ITarget friend = CreateTarget(3, faction: Faction.Blues);
        ITarget enemy = CreateTarget(6);
        ITarget second = CreateTarget(8);
        IDeltaTimeProvider tick = Substitute.For<IDeltaTimeProvider>();
        tick.DeltaTime.Returns(0.02f);
        LaserEmitter laser = _muzzle.AddComponent(new LaserEmitter { Lines = [_line], LaserImpact = _impact, SoundSource = _sound });
        laser.Initialise(new FactionTargetFilter(Faction.Reds), damagePerS: 100, _shooter, tick, maxBeamVisualDistanceInM: 50);

        laser.FireBeam(180, isSourceMirrored: false);
        Assert.False(laser.IsLaserFiring.Value);
        laser.FireBeam(0, isSourceMirrored: false);

        Assert.Equal([100, 98, 100], [friend.Health, enemy.Health, second.Health]);
        Assert.True(laser.IsLaserFiring.Value);
        Assert.Equal(5.9f, _line.Points[1].X, 2);
        laser.StopLaser();
        Assert.False(_line.IsEnabled);
    }

    [Theory]
    [InlineData(false, 15.25f)]
    [InlineData(true, 10)]
    public void AnIonBeamBurnsItsWayInForSomeMetres(bool isDrawnToFirstHit, float drawnLength)
    {
        ITarget[] targets = [CreateTarget(16), CreateTarget(12, faction: Faction.Blues), CreateTarget(10)];
        IonTurretStats stats = new(new IonTurretSettings
        {
            RangeInM = 30, BeamWidthM = 0.2f, PenetrationDistanceM = 5, DamagePerS = 50, RenderLineToFirstHitOnly = isDrawnToFirstHit,
        });
        IonBeamEmitter beam = _muzzle.AddComponent(new IonBeamEmitter
        {
            Lines = [_line], BeamImpact = _impact, SoundSource = _sound, MuzzleEffect = _muzzle.AddComponent<ParticleSystemGroupInitialiser>(),
        });
        beam.Initialise(new FactionTargetFilter(Faction.Reds), _shooter, stats);

        beam.StartFiring();
        Advance(2);
        beam.StopFiring();

        Assert.Equal([100, 99, 99], targets.Select(target => target.Health));
        Assert.Equal(drawnLength, _line.Points[1].X, 2);
    }
}
