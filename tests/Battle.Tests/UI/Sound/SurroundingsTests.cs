using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Tests;
using Ironwake.UI.Sound;
using Ironwake.Utils.DataStructures;
using NSubstitute;

namespace Ironwake.Tests.UI.Sound;

public sealed class SurroundingsTests : HostFixture
{
    private readonly SettingsManager _settings =
        new(new SettingsModel { MasterVolume = 1, AmbientVolume = 1, EffectVolume = 0.5f }, () => { });

    [Theory]
    [InlineData(5, 0)]
    [InlineData(10, 0)]
    [InlineData(25, 0.5)]
    [InlineData(50, 1)]
    public void TheWindGrowsWithTheView(float orthographicSize, float volume) =>
        Assert.Equal(volume, new VolumeCalculator(new Range<float>(10, 40), _settings).FindVolume(orthographicSize));

    [Theory]
    [InlineData(0.3, null)]
    [InlineData(-2.175, 0.25)]
    [InlineData(9, 0.5)]
    public void FastShipsStirTheSea(float speed, double? volume)
    {
        SoundSource ripple = Host.Scenes.Active.Create("Ripple").AddComponent<SoundSource>();
        ripple.Clip = new SoundClip("ripple", new float[4800]);
        ITarget ship = Substitute.For<ITarget>();
        ship.Velocity.Returns(new Vector2(speed, 0));
        ship.Position.Returns(new Vector2(12, 0));

        Host.Scenes.Active.Create("Sea").AddComponent(new WaterSplashVolumeController { RippleSounds = [ripple] })
            .Initialise(_settings, [ship]);
        Advance(2);
        Assert.Equal(volume is not null, ripple.IsPlaying);
        if (volume is not null)
            Assert.Equal(volume.Value, ripple.Volume, 0.001);
    }
}
