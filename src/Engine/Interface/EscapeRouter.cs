using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Gives each press of Escape one owner: the field that is being typed in, else the topmost dialog, else the screen.
/// Only a press that nobody claims is left to those who ask the keyboard themselves.
/// </summary>
internal sealed class EscapeRouter
{
    private readonly List<EscapeHandler> _handlers = [];
    private EscapeHandler? _owner;
    private bool _isClaimed;

    public void Add(EscapeHandler handler) => _handlers.Add(handler);

    public void Remove(EscapeHandler handler) => _handlers.Remove(handler);

    public void Route(InputState input, InterfaceSystem controls)
    {
        if (input.WasPressed(KeyCode.Escape))
            Claim(controls);
        if (!_isClaimed)
            return;

        bool isLetGo = input.WasReleased(KeyCode.Escape);
        input.Swallow(KeyCode.Escape);
        if (!isLetGo)
            return;

        EscapeHandler? owner = _owner;
        _owner = null;
        _isClaimed = false;
        if (owner is { IsRunning: true })
            Listeners.Call(static handler => handler.Handle(), owner, nameof(EscapeHandler));
    }

    private void Claim(InterfaceSystem controls)
    {
        _owner = controls.IsTyping ? null : FindTopmost();
        _isClaimed = controls.IsTyping || _owner is not null;
        if (controls.IsTyping)
            controls.Focused = null;
    }

    private EscapeHandler? FindTopmost()
    {
        EscapeHandler? topmost = null;
        foreach (EscapeHandler handler in _handlers)
        {
            if (topmost is null || handler.Rank >= topmost.Rank)
                topmost = handler;
        }

        return topmost;
    }
}
