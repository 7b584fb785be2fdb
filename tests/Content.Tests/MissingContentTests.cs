using Ironwake.Content.Recipes;
using Ironwake.Engine.Tests;

namespace Ironwake.Content.Tests;

public sealed class MissingContentTests : HostFixture
{
    [Fact]
    public void AMissingPictureOrSoundIsOneErrorAndAStandIn()
    {
        for (int copy = 0; copy < 3; copy++)
        {
            Assert.True(Pictures.Find("Hulls/Ghost").Size.X > 0);
            Assert.Equal(0, Sounds.Find("Firing/ghost").Length);
        }

        Assert.Equal(2, Errors.Count());
    }
}
