using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Knows the running canvases and which control the keyboard belongs to.</summary>
public sealed class InterfaceSystem
{
    private readonly List<Canvas> _canvases = [];

    internal InterfaceSystem() { }

    /// <summary>The control that keys go to, if any.</summary>
    public Control? Focused
    {
        get;
        set
        {
            if (field == value)
                return;
            Control? before = field;
            field = value;
            before?.OnFocusChanged(false);
            value?.OnFocusChanged(true);
        }
    }

    /// <summary>Whether keys are text at the moment, so that no hotkey should act.</summary>
    public bool IsTyping => Focused is InputField;

    internal EscapeRouter Escape { get; } = new();

    /// <summary>The running canvases, the topmost last.</summary>
    internal List<Canvas> Canvases
    {
        get
        {
            SortCanvases();
            return _canvases;
        }
    }

    /// <summary>The topmost object of the interface at a screen position that takes hits.</summary>
    public SceneObject? FindHit(Vector2 position)
    {
        List<Canvas> canvases = Canvases;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i].FindHit(position) is { } hit)
                return hit;
        }

        return null;
    }

    /// <summary>Brings layouts up to date and gives keys to the focused control.</summary>
    internal void BeginFrame()
    {
        for (int i = 0; i < _canvases.Count; i++)
            Listeners.Call(static canvas => LayoutGroup.RefreshNow(canvas.SceneObject), _canvases[i], nameof(LayoutGroup));
        Escape.Route(GameHost.Current.Input, this);
        if (Focused is { IsRunning: true, CanInteract: true } focused)
            Listeners.Call(static control => control.HandleKeys(GameHost.Current.Input), focused, nameof(Control.HandleKeys));
    }

    /// <summary>Takes the keys from the focused control if something else is pressed.</summary>
    internal void Press(SceneObject? pressed)
    {
        for (SceneObject? at = pressed; at is not null; at = at.Parent)
        {
            if (at == Focused?.SceneObject)
                return;
        }

        Focused = null;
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
