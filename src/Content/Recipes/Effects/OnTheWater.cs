using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Puts its object on the sea's surface whenever it is shown.</summary>
internal sealed class OnTheWater : SceneComponent
{
    protected override void OnEnabled() => Transform.Position2D = Transform.Position2D with { Y = Backdrop.SeaLevel };
}
