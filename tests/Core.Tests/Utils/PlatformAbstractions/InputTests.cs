using System.Numerics;
using Ironwake.Engine.Input;
using Ironwake.Engine.Tests;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tests.Utils.PlatformAbstractions;

public sealed class InputTests : HostFixture
{
    [Theory]
    [InlineData(KeyCode.A, KeyCode.A, KeyCode.Alpha1)]
    [InlineData(KeyCode.Semicolon, KeyCode.Semicolon)]
    [InlineData(KeyCode.None, KeyCode.Escape, KeyCode.LeftShift, KeyCode.Colon)]
    public void TheFirstValidHotkeyCounts(KeyCode expected, params KeyCode[] pressed)
    {
        foreach (KeyCode key in pressed.Reverse())
            Host.Input.ReportKey(key, isDown: true);

        Host.Advance();
        Assert.Equal(expected, InputIW.Instance.GetFirstKeyDown());
        Host.Advance();
        Assert.Equal(KeyCode.None, InputIW.Instance.GetFirstKeyDown());
    }

    [Fact]
    public void HotkeysAreAFixedSet() => Assert.Equal(103, InputIW.ValidHotkeys.Distinct().Count());

    [Fact]
    public void TouchesLastUntilTheFingersLeave()
    {
        Host.Input.ReportTouches(Vector2.One, new Vector2(3, 4));
        Advance(2);
        Assert.Equal(2, InputIW.Instance.TouchCount);
        Assert.Equal(new Vector2(3, 4), InputIW.Instance.GetTouchPosition(1));

        Host.Input.ReportTouches();
        Advance(1);
        Assert.Equal(0, InputIW.Instance.TouchCount);
    }
}
