using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>
/// Makes what stands on its object's horizon look far away: it pans more slowly than the ships and grows less when the
/// view zooms in.
/// </summary>
/// <param name="follow">Share of the camera's sideways movement that the object takes part in.</param>
/// <param name="steadiness">0 zooms like the ships, 1 keeps its size on the screen.</param>
internal sealed class Parallax(float follow, float steadiness) : SceneComponent
{
    /// <summary>The camera's size at which the object has its own scale.</summary>
    private const float HomeSize = 15;

    protected override void OnLateFrame()
    {
        if (GameHost.Current.Drawing.MainCamera is not { } camera)
            return;

        // It shrinks towards the middle of the view, not towards the middle of the world.
        float scale = MathF.Pow(camera.OrthographicSize / HomeSize, steadiness);
        Transform.LocalPosition = Transform.LocalPosition with
        {
            X = camera.Transform.Position2D.X * (1 - (1 - follow) * scale),
        };
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
