using System.Numerics;
using Ironwake.Cruisers;

namespace Ironwake.Content.Tests.Battles;

public sealed class ViewTests : BattleFixture
{
    [Fact]
    public void FogLiftsOverAMomentAndThenCostsNothing()
    {
        StartWithoutOpponent();
        FogOfWar fog = (FogOfWar)Enemy.Fog;
        fog.IsVisible = true;
        Run(3);
        Assert.Equal(1, fog.Cover);

        fog.IsVisible = false;
        Run(0.5f);
        Assert.InRange(fog.Cover, 0.1f, 0.9f);

        Run(2);
        Assert.False(fog.SceneObject.IsActive);
    }

    [Fact]
    public void TheWindowCanBeResizedAfterACruiserHasSunk()
    {
        StartWithoutOpponent();
        Enemy.Destroy();
        Run(3);

        Host.Screen.Resize(new Vector2(900, 1080));
        Run(3);

        Assert.Equal(35, God.CameraComponents.MainCamera.Position.X, 0.1f);
    }
}
