using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>
/// One depth of a backdrop. Its root stands on the horizon above the middle of the sea, in the pose that the closest
/// view shows.
/// </summary>
public sealed class ParallaxLayer(SceneObject root)
{
    private readonly Vector3 _position = root.Transform.LocalPosition;
    private readonly Vector3 _scale = root.Transform.LocalScale;

    public SceneObject Root => root;

    /// <summary>The share of the camera's sideways movement that the layer follows; 1 is infinitely far away.</summary>
    public required float PanFactor { get; init; }

    /// <summary>How much the layer has shrunk in the widest view. Negative: it grows, as what is far away seems to.</summary>
    public required float ZoomResponse { get; init; }

    /// <param name="response">0 in the closest view, 1 in the widest.</param>
    public void Arrange(float cameraX, float response)
    {
        float scale = 1 - ZoomResponse * response;
        root.Transform.LocalPosition = _position with { X = _position.X + cameraX * PanFactor };
        root.Transform.LocalScale = _scale * new Vector3(scale, scale, 1);
    }
}
