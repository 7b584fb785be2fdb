using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Lets its object follow the main camera in part: the more, the farther away it seems.</summary>
/// <param name="follow">Share of the camera's movement, to the side and up.</param>
internal sealed class Parallax(Vector2 follow) : SceneComponent
{
    private Vector3 _home;

    protected override void OnCreated() => _home = Transform.LocalPosition;

    protected override void OnLateFrame()
    {
        if (GameHost.Current.Drawing.MainCamera is { } camera)
            Transform.LocalPosition = _home + new Vector3(camera.Transform.Position2D * follow, 0);
    }
}
