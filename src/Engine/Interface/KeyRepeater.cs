using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>Makes a held key act again and again, as one expects when editing text.</summary>
internal sealed class KeyRepeater
{
    private const float Delay = 0.4f;
    private const float Interval = 0.04f;

    private KeyCode _key;
    private float _nextAt;

    public bool IsDue(InputState input, KeyCode key)
    {
        float now = GameHost.Current.Clock.RealTime;
        if (input.WasPressed(key))
        {
            _key = key;
            _nextAt = now + Delay;
            return true;
        }

        if (_key != key || !input.IsHeld(key) || now < _nextAt)
            return false;
        _nextAt = now + Interval;
        return true;
    }
}
