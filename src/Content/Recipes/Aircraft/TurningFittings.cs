using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>Keeps lights, rotors and guns in their places on an aircraft whose frames show it turning towards the viewer.</summary>
internal sealed class TurningFittings(SpriteRenderer picture, AircraftRow row, IReadOnlyList<SceneObject> fittings) : SceneComponent
{
    private readonly float[] _sideViewXs = [.. fittings.Select(fitting => fitting.Transform.LocalPosition.X)];
    private Sprite? _shownFrame;

    protected override void OnLateFrame()
    {
        if (picture.Sprite == _shownFrame)
            return;

        _shownFrame = picture.Sprite;
        float shortening = MathF.Cos(float.DegreesToRadians(FindTurnInDegrees()));
        for (int i = 0; i < fittings.Count; i++)
            fittings[i].Transform.LocalPosition = fittings[i].Transform.LocalPosition with { X = _sideViewXs[i] * shortening };
    }

    private float FindTurnInDegrees()
    {
        for (int i = 0; i < row.Frames.Count; i++)
        {
            if (row.Frames[i] == _shownFrame)
                return row.TurnsInDegrees[i];
        }

        return 0;
    }
}
