using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Tests;
using Ironwake.UI;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;

namespace Ironwake.Tests.UI;

public sealed class WidgetTests : HostFixture
{
    private static readonly Vector2 Place = new(200, 200);

    private readonly SingleSoundPlayer _silence = new(new SilentAudioSource());
    private readonly Canvas _canvas;

    public WidgetTests()
    {
        TakeMainThread();
        _canvas = Host.Scenes.Active.AddCanvas("Canvas");
    }

    [Fact]
    public void AButtonIsClickedOnlyWhileItIsEnabled()
    {
        int clicks = 0;
        int changes = 0;
        CanvasGroup group = AddTarget().AddComponent<CanvasGroup>();
        CanvasGroupButton button = group.SceneObject.AddComponent<CanvasGroupButton>();
        button.Initialise(_silence, () => clicks++);
        button.EnabledChange += (_, _) => changes++;

        Host.ClickAt(Place);
        button.Enabled = false;
        button.Enabled = false;
        Host.ClickAt(Place);
        Assert.Equal((1, 2, 0.4f), (clicks, changes, group.Opacity));

        button.Enabled = true;
        Host.ClickAt(Place);
        Assert.Equal((2, 1f), (clicks, group.Opacity));
    }

    [Fact]
    public void ClicksOnAPartOfACruiserReachItsHandler()
    {
        List<string> clicks = [];
        ClickHandler handler = new(doubleClickThresholdInS: 1);
        handler.SingleClick += (_, _) => clicks.Add("single");
        handler.DoubleClick += (_, _) => clicks.Add("double");
        ChainCruiserClickForwarder part = AddTarget().AddComponent<ChainCruiserClickForwarder>();

        Host.ClickAt(Place);
        part.Initialise(handler);
        Host.ClickAt(Place);
        Host.ClickAt(Place);

        Assert.Equal(["single", "double"], clicks);
    }

    [Fact]
    public void ACommandButtonIsThereWhileItsCommandCanRun()
    {
        bool canRepair = false;
        int repairs = 0;
        Command repair = new(() => repairs++, () => canRepair);
        ButtonController button = AddTarget().AddComponent<ButtonController>();
        button.Initialise(_silence, repair);
        Assert.False(button.IsVisible);

        canRepair = true;
        repair.EmitCanExecuteChanged();
        Host.ClickAt(Place);
        Assert.Equal((true, 1), (button.IsVisible, repairs));
    }

    [Fact]
    public void ALongPressTicksUntilTheButtonIsLetGoOrHidden()
    {
        ITime time = Substitute.For<ITime>();
        IUpdater updater = Substitute.For<IUpdater>();
        CanvasGroupButton button = AddTarget().AddComponent<CanvasGroupButton>();
        button.SceneObject.AddComponent<CanvasGroup>();
        IDismissableEmitter panel = Substitute.For<IDismissableEmitter>();
        button.Initialise(_silence, parent: panel);
        LongPressIdentifier press = new(button, time, updater, intervalLengthS: 0.5f);
        List<string> calls = [];
        press.LongPressStart += (_, _) => calls.Add("start");
        press.LongPressInterval += (_, _) => calls.Add($"{press.IntervalNumber}");
        press.LongPressEnd += (_, _) => calls.Add("end");

        Host.PressAt(Place);
        foreach (float seconds in (float[])[0.3f, 0.3f, 0.3f, 1.2f])
        {
            time.UnscaledDeltaTime.Returns(seconds);
            updater.Updated += Raise.Event();
        }

        panel.Dismissed += Raise.Event();
        button.SceneObject.IsActive = false;
        updater.Updated += Raise.Event();
        Assert.Equal(["start", "1", "4", "end"], calls);
    }

    [Fact]
    public void ASlidingPanelComesAndGoesWhileTheGameIsPaused()
    {
        SlidingPanel panel = AddTarget().AddComponent(
            new SlidingPanel { Settings = new SlidingPanelSettings { ShownPositionYDelta = 300 } });
        RectTransform rect = panel.SceneObject.GetRequiredComponent<RectTransform>();
        TimeIW.Instance.TimeScale = 0;
        panel.Hide();
        Advance(1);
        panel.Initialise();
        Advance(2);
        Assert.Equal(PanelState.Hidden, panel.State.Value);
        Assert.Empty(Errors);

        panel.Show();
        Assert.Equal(PanelState.Sliding, panel.State.Value);
        Advance(60);
        Assert.Equal((PanelState.Shown, 500f), (panel.State.Value, MathF.Round(rect.AnchoredPosition.Y, 1)));

        panel.Hide();
        Advance(120);
        Assert.Equal((PanelState.Hidden, 200f), (panel.State.Value, MathF.Round(rect.AnchoredPosition.Y, 1)));
    }

    private SceneObject AddTarget() => _canvas.AddPanel("Target").Pin(Anchor.BottomLeft, Place, new Vector2(50)).SceneObject;
}
