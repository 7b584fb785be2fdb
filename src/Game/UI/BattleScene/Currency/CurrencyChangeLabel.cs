using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene.Currency;

/// <summary>Sums up gains that come close together, and forgets them a moment after the last.</summary>
public sealed class CurrencyChangeLabel(Label label, Func<long, string> format)
{
    private const float ChangeDisplayDurationSeconds = 2;

    private long _sum;
    private float _timeLeftInS;

    public void Add(long gain)
    {
        if (gain < 1)
            return;

        _sum += gain;
        _timeLeftInS = ChangeDisplayDurationSeconds;
        label.Text = format(_sum);
    }

    public void CountDown(float seconds)
    {
        if (_timeLeftInS > 0 && (_timeLeftInS -= seconds) <= 0)
            Clear();
    }

    public void Clear()
    {
        _sum = 0;
        _timeLeftInS = 0;
        label.Text = "";
    }
}
