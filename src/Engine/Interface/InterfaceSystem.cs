using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>Knows the running canvases and which control the keyboard belongs to.</summary>
public sealed class InterfaceSystem
{
    private readonly List<Canvas> _canvases = [];

    internal InterfaceSystem() { }

    /// <summary>The running canvases, the topmost last.</summary>
    internal List<Canvas> Canvases
    {
        get
        {
            SortCanvases();
            return _canvases;
        }
    }

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    private void SortCanvases()
    {
        for (int i = 1; i < _canvases.Count; i++)
        {
            for (int at = i; at > 0 && _canvases[at].SortingOrder < _canvases[at - 1].SortingOrder; at--)
                (_canvases[at], _canvases[at - 1]) = (_canvases[at - 1], _canvases[at]);
        }
    }
}
