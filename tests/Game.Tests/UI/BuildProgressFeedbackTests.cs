using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Tests;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;
using NSubstitute;

namespace Ironwake.Tests.UI;

public sealed class BuildProgressFeedbackTests : HostFixture
{
    [Fact]
    public void ABuildButtonShowsProgressOnlyForItsOwnUnit()
    {
        Canvas canvas = Host.Scenes.Active.AddCanvas("Button");
        Image progress = canvas.AddPanel("Progress");
        Image picture = canvas.AddPanel("Unit");
        IStageObject pausedMark = Substitute.For<IStageObject>();
        ObservableValue<bool> isPaused = new(false);
        IFactory factory = Substitute.For<IFactory>();
        factory.IsUnitPaused.Returns(isPaused);
        IUnit frigate = CreateUnit("Frigate");
        frigate.BuildProgress.Returns(0.4f);
        factory.UnitUnderConstruction.Returns(frigate);
        UnitBuildProgressTrigger trigger =
            new(new UnitBuildProgress("Frigate", new BuildProgressFeedback(progress, pausedMark, picture)));

        trigger.Factory = factory;
        isPaused.Value = true;
        Assert.Equal((true, 0.4f, Colour.Clear), (progress.SceneObject.IsActive, progress.FillAmount, picture.Colour));
        Assert.True(pausedMark.IsVisible);

        // The finished frigate is sunk, and the enemy builds it anew.
        frigate.CompletedBuildable += Raise.Event();
        frigate.BuildableProgress += Raise.EventWith(new BuildProgressEventArgs(frigate));
        Assert.Equal(0, progress.FillAmount);

        factory.UnitStarted += Raise.EventWith(new UnitStartedEventArgs(CreateUnit("Destroyer")));
        Assert.Equal((false, Colour.Black), (progress.SceneObject.IsActive, picture.Colour));
        Assert.False(pausedMark.IsVisible);
    }

    private static IUnit CreateUnit(string keyName)
    {
        IUnit unit = Substitute.For<IUnit>();
        unit.KeyName.Returns(keyName);
        unit.IsInScene.Returns(true);
        return unit;
    }
}
