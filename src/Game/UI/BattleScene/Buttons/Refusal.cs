using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Lets a button's words say for a moment why it does nothing.</summary>
public sealed class Refusal(Label words)
{
    private const float TimeToReadInS = 2;

    private string? _usualWords;
    private DelayedCall? _end;

    /// <param name="key">Of the battle's table.</param>
    public void Show(string key)
    {
        _usualWords ??= words.Text;
        words.Text = LocTableCache.BattleSceneTable.GetString(key);
        _end?.Cancel();
        _end = words.CallAfter(TimeToReadInS, End, TimeBase.Real);
    }

    /// <summary>For a button that is about to get other words.</summary>
    public void Withdraw()
    {
        _end?.Cancel();
        if (_usualWords is not null)
            End();
    }

    private void End()
    {
        words.Text = _usualWords!;
        _usualWords = null;
    }
}
