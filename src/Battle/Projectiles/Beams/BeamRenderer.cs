using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine.Drawing;

namespace Ironwake.Projectiles.Beams;

/// <summary>Shows a beam with the lines that make it up, from the broad glow to the bright core.</summary>
public sealed class BeamRenderer
{
    private readonly IReadOnlyList<LineRenderer> _lines;
    private readonly BeamBreakupStyle _breakupStyle;

    public BeamRenderer(IReadOnlyList<LineRenderer> lines, BeamBreakupStyle breakupStyle)
    {
        _lines = lines;
        _breakupStyle = breakupStyle;
        SetVisible(false);
    }

    public bool IsVisible { get; private set; }

    public void Show(Vector2 start, Vector2 end)
    {
        for (int i = 0; i < _lines.Count; i++)
            _lines[i].SetPoints(start, end);
        if (!IsVisible)
            SetVisible(true);
    }

    /// <summary>Ends the beam, which breaks up into sparks.</summary>
    public void Shatter()
    {
        if (!IsVisible)
            return;
        SetVisible(false);
        BeamLineBreakup.Burst(_breakupStyle, _lines[^1]);
    }

    private void SetVisible(bool isVisible)
    {
        IsVisible = isVisible;
        for (int i = 0; i < _lines.Count; i++)
            _lines[i].IsEnabled = isVisible;
    }
}
