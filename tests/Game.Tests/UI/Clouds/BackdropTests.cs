using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Tests;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.UI.Clouds;

public sealed class BackdropTests : HostFixture
{
    private static readonly Range<float> Sizes = new(3, 38);

    [Theory]
    [InlineData(3, 1)]
    [InlineData(20.5f, 0.975f)] // a quarter of the change at half the zoom
    [InlineData(38, 0.9f)]
    [InlineData(50, 0.9f)]
    public void FarLayersLagBehindTheCamera(float size, float expectedScale)
    {
        SceneObject city = Host.Scenes.Active.Create("City");
        city.Transform.LocalPosition = new Vector3(2, -1.4f, 0);
        BattleParallaxRig rig = city.AddComponent(new BattleParallaxRig
        {
            City = new ParallaxLayer(city) { PanFactor = 0.2f, ZoomResponse = 0.1f },
        });
        ICamera camera = Substitute.For<ICamera>();
        camera.OrthographicSize.Returns(size);
        camera.Position.Returns(new Vector3(10, 5, 0));

        rig.Initialise(camera, Sizes);

        Assert.Equal(new Vector3(4, -1.4f, 0), city.Transform.LocalPosition);
        Assert.Equal(expectedScale, city.Transform.LocalScale.X, 0.0001f);
    }

    [Theory]
    [InlineData(false, 499.99f, -500, -500)]
    [InlineData(true, -499.99f, 500, 500)]
    public void TheWindCarriesCloudsRoundTheWorldAndMistFaster(bool movesLeft, float start, float cloudX, float mistX)
    {
        CloudController cloud = AddField(start);
        CloudController mist = AddField(start);
        CloudInitialiser initialiser = cloud.SceneObject.AddComponent(new CloudInitialiser
        {
            Clouds = [cloud], Mist = [mist], CloudWindSpeedMPerS = 3, WindMovesLeft = movesLeft,
        });
        TakeMainThread();
        initialiser.InitialiseAsync(new BackgroundImageStats(null, 0, Colour.White), Substitute.For<ICamera>(), Sizes).Forget("clouds");

        Advance(60);

        float sign = movesLeft ? -1 : 1;
        Assert.Equal(cloudX + 3 * sign, cloud.Transform.LocalPosition.X, 0.1f);
        Assert.Equal(mistX + 4.5f * sign, mist.Transform.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void OneBackdropAtATimeIsFoundByItsMood()
    {
        Template dusk = NewBackdrop("Skybox6-Dusk");
        Template cold = NewBackdrop("Skybox4-Cold");
        SceneObject battle = Host.Scenes.Active.Create("Battle");
        BattleBackgroundSwapper swapper = battle.AddComponent(new BattleBackgroundSwapper { Variants = [dusk, cold] });

        CloudInitialiser? first = swapper.GetOrCreate("Level-Dusk");
        Assert.Same(dusk, first?.SceneObject.Template);
        Assert.Same(first, swapper.GetOrCreate("Level-Dusk"));
        Assert.Same(cold, swapper.GetOrCreate("Cold")?.SceneObject.Template);
        Assert.Null(swapper.GetOrCreate("Noon"));
        Advance(1);

        Assert.Same(cold, Assert.Single(battle.Children).Template);
        Assert.Single(Errors);
    }

    private static Template NewBackdrop(string sky) => new(sky, () =>
    {
        SceneObject root = new(sky);
        root.AddComponent<CloudInitialiser>();
        return root;
    });

    private CloudController AddField(float x)
    {
        SceneObject field = Host.Scenes.Active.Create("Field");
        field.Transform.LocalPosition = new Vector3(x, 0, 0);
        return field.AddComponent<CloudController>();
    }
}
