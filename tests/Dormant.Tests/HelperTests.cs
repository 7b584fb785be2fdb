using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Tests;
using Ironwake.UI;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Sorting;
using NSubstitute;

namespace Ironwake.Tests;

public sealed class HelperTests : HostFixture
{
    [Fact]
    public void ACircularListGoesRound()
    {
        CircularList<string> list = new(["a", "b", "c"]);
        Assert.Equal(["a", "b", "c", "a"], Enumerable.Range(0, 4).Select(_ => list.Next()));

        list.Index = 1;
        Assert.Equal(("b", "c"), (list.Current(), list.Next()));

        ArgumentException exception = Assert.Throws<ArgumentException>(() => list.Index = 3);
        Assert.Equal("Invalid index 3.  Must be >= 0 and < 3", exception.Message);
        Assert.Throws<InvalidOperationException>(() => new CircularList<int>([]).Next());
    }

    [Fact]
    public void TheCheapestStandsFirst()
    {
        List<IBuildableWrapper<IBuilding>> sorted = new CostAndNameSorter<IBuilding>().Sort(
            [Wrap("Artillery", 4, 1), Wrap("ShipTurret", 2, 8), Wrap("AirTurret", 2, 8), Wrap("Mortar", 2, 5)]);

        Assert.Equal(["Mortar", "AirTurret", "ShipTurret", "Artillery"], sorted.Select(wrapper => wrapper.Buildable.Name));

        static IBuildableWrapper<IBuilding> Wrap(string name, int drones, float buildTimeInS)
        {
            IBuildableWrapper<IBuilding> wrapper = Substitute.For<IBuildableWrapper<IBuilding>>();
            wrapper.Buildable.Name.Returns(name);
            wrapper.Buildable.NumOfDronesRequired.Returns(drones);
            wrapper.Buildable.BuildTimeInS.Returns(buildTimeInS);
            return wrapper;
        }
    }

    [Fact]
    public void AMessageIsReadToItsEndBeforeTheNextOne()
    {
        TakeMainThread();
        SceneObject box = Host.Scenes.Active.AddCanvas("Canvas").AddPanel("Box").SceneObject;
        Label text = box.AddChild("Text").AddComponent(new Label());
        ErrorMessageHandler messages = box.AddComponent(new ErrorMessageHandler { Message = text });
        Assert.Equal(Vector3.Zero, box.Transform.LocalScale);

        messages.ShowMessage("No room");
        Advance(60);
        messages.ShowMessage("No drones");
        Assert.Equal(("No room", 1f), (text.Text, box.Transform.LocalScale.X));

        Advance(125);
        messages.ShowMessage("No drones");
        Advance(30);
        Assert.Equal(("No drones", 1f), (text.Text, box.Transform.LocalScale.X));
    }
}
