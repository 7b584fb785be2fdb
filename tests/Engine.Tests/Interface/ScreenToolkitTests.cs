using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Text;
using Ironwake.UI;

namespace Ironwake.Engine.Tests.Interface;

public sealed class ScreenToolkitTests : HostFixture
{
    private readonly Canvas _canvas;
    private readonly ScreenDriver _player;

    public ScreenToolkitTests()
    {
        _canvas = Host.Scenes.Active.AddCanvas("Canvas");
        _player = new ScreenDriver(Host) { PatienceInS = 0.2f };
    }

    [Fact]
    public void GrowingItemsShareWhatTheFixedOnesLeave()
    {
        RectTransform row = _canvas.AddRect("Row").Sized(720, 50);
        row.SceneObject.AddComponent(new StackLayout { Spacing = 10 });
        RectTransform[] items = [row.AddRect("Fixed").Sized(100, 50), row.AddRect("One").Growing(), row.AddRect("Two").Growing(2)];
        items[1].SceneObject.AddComponent(new Label("Fits itself, but yields"));
        items[1].SceneObject.AddComponent(new ContentFitter { FitsWidth = true });

        Advance(2);
        Assert.Equal([100, 200, 400], items.Select(item => item.Width));

        items[0].SceneObject.IsActive = false;
        row.Width = 310;
        Advance(1);
        Assert.Equal([100, 200], items.Skip(1).Select(item => item.Width));
    }

    [Fact]
    public void EachPressOfEscapeDoesOneThing()
    {
        List<string> told = [];
        InputField field = _canvas.AddInputField("");
        foreach (string name in (string[])["lower dialog", "upper dialog"])
        {
            SceneObject dialog = _canvas.SceneObject.AddChild(name);
            dialog.AddComponent(new EscapeHandler(() => { told.Add(name); dialog.IsActive = false; }, EscapeRank.Dialog));
        }

        EscapeHandler screen = _canvas.SceneObject.AddComponent(new EscapeHandler(() => told.Add("screen")));
        field.Focus();

        _player.Press(KeyCode.Escape);
        Assert.False(field.IsFocused);
        Assert.Empty(told);

        // On a slow machine several fall into one frame.
        for (int press = 0; press < 3; press++)
        {
            Host.Input.ReportKey(KeyCode.Escape, isDown: true);
            Host.Input.ReportKey(KeyCode.Escape, isDown: false);
        }

        for (int frame = 0; frame < 6; frame++)
        {
            Advance(1);
            Assert.False(Host.Input.WasReleased(KeyCode.Escape));
        }

        screen.IsEnabled = false;
        _player.Press(KeyCode.Escape);
        Assert.Equal(["upper dialog", "lower dialog", "screen"], told);
        Assert.True(Host.Input.WasReleased(KeyCode.Escape));
    }

    [Fact]
    public void WhatLeavesIsSeenAMomentLongerButTakesNoClick()
    {
        Image panel = _canvas.AddPanel("Panel");
        panel.SceneObject.AddComponent<Transition>();
        panel.SceneObject.IsActive = false;
        Advance(1);
        Assert.False(IsAnythingDrawn(), "It was never seen, so it has nothing to leave from.");

        panel.SceneObject.IsActive = true;
        _player.Wait(Transition.ArrivalTimeInS);
        Assert.True(IsAnythingDrawn());

        panel.SceneObject.IsActive = false;
        Advance(1);
        Assert.True(IsAnythingDrawn());
        Assert.Null(Host.Interface.FindHit(panel.RectTransform.WorldBounds.Centre));

        _player.Wait(1);
        Assert.False(IsAnythingDrawn());
    }

    [Fact]
    public void AFigureOnACanvasIsDrawnOnceAndByNoCamera()
    {
        Host.Scenes.Active.Create("Camera").AddComponent(new Camera { OrthographicSize = 5000 });
        SceneObject view = _canvas.SceneObject.AddChild("View").AddComponent<RendererView>().SceneObject;
        view.AddChild("Figure").AddComponent(new SpriteRenderer(new SoftSprite(SoftShape.Glow, 100)));
        Advance(1);

        Assert.Equal(4, Host.Drawing.BuildFrame().Vertices.Length);
        view.DestroyNow();
        Assert.Equal(0, Host.Drawing.RendererCount);
    }

    [Fact]
    public void TheDriverScrollsToAControl()
    {
        List<int> clicked = [];
        ScrollView list = _canvas.AddScrollView("List").Sized(300, 200);
        foreach (int i in Enumerable.Range(0, 30))
            list.Content!.AddButton($"Entry {i}", () => clicked.Add(i));

        _player.ClickText("entry 27");
        _player.ClickText("Entry 2");

        Assert.Equal([27, 2], clicked);
    }

    [Theory]
    [InlineData("hidden", "isn't shown")]
    [InlineData("disabled", "is disabled")]
    [InlineData("covered", "hits Canvas/Cover")]
    [InlineData("twice", "could mean")]
    public void TheDriverRefusesWhatAPlayerCouldNotDo(string trouble, string complaint)
    {
        Button button = _canvas.AddButton("Go", () => Assert.Fail("Clicked."));
        button.SceneObject.IsActive = trouble != "hidden";
        button.IsInteractable = trouble != "disabled";
        if (trouble == "covered")
            _canvas.AddPanel("Cover");
        if (trouble == "twice")
            _canvas.AddButton("Go").Pin(Anchor.Top);

        Assert.Contains(complaint, Assert.Throws<InvalidOperationException>(() => _player.Click("Button")).Message);
    }

    [Theory]
    [InlineData("nothing", null)]
    [InlineData("cut", "is cut")]
    [InlineData("spilt", "is beyond its box")]
    [InlineData("astray", "is beyond Button")]
    [InlineData("overlap", "overlaps")]
    [InlineData("off", "is off the screen")]
    [InlineData("covered", "is covered by Canvas/Cover")]
    [InlineData("behind a dialog", null)]
    public void TheLintFindsWhatAPlayerWouldTripOver(string trouble, string? finding)
    {
        const string LongText = "A text that is far too long for the little room that it has on this button";
        Button button = _canvas.AddButton("Go");
        Label label = button.SceneObject.GetRequiredComponentInChildren<Label>();
        Action spoil = trouble switch
        {
            "cut" => () => (label.Text, label.Style) = (LongText, TextStyles.Body with { Overflow = TextOverflow.Ellipsis }),
            "spilt" => () => (label.Text, label.Style) = (LongText, TextStyles.Body),
            "astray" => () => label.RectTransform.AnchoredPosition = new Vector2(200, 0),
            "overlap" => () => _canvas.AddLabel("Stop", TextStyles.Control),
            "off" => () => button.Pin(Anchor.Right, new Vector2(20, 0)),
            "covered" => () => _canvas.AddPanel("Cover"),
            "behind a dialog" => () => _canvas.AddPanel("Shade").Stretch().AddButton("OK"),
            _ => () => { },
        };
        spoil();
        Advance(1);

        List<string> faults = ScreenLint.FindFaults(Host);

        if (finding is null)
            Assert.Empty(faults);
        else
            Assert.Contains(finding, Assert.Single(faults));
    }

    private bool IsAnythingDrawn() => Host.Drawing.BuildFrame().Vertices.Length > 0;
}
