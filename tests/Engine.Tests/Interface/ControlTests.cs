using System.Numerics;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.UI;

namespace Ironwake.Engine.Tests.Interface;

public sealed class ControlTests : HostFixture
{
    private readonly List<string> _changes = [];
    private readonly Canvas _canvas;

    public ControlTests() => _canvas = Host.Scenes.Active.AddCanvas("Canvas");

    [Fact]
    public void AButtonIsClickedOnlyWhileEveryGroupLetsItReact()
    {
        int clicks = 0;
        Button button = _canvas.AddButton("Fire", () => clicks++);
        CanvasGroup group = _canvas.SceneObject.AddComponent<CanvasGroup>();

        Host.ClickOn(button.SceneObject);
        Assert.Equal(1, clicks);
        Assert.Equal(ControlState.Hovered, button.State);

        // A hasty player's pointer is still on its way, and there is nobody to drag.
        Vector2 middle = button.RectTransform.WorldBounds.Centre;
        Host.PressAt(middle);
        Host.ReleaseAt(middle + new Vector2(15, 0));
        Assert.Equal(2, clicks);

        group.IsInteractable = false;
        Host.ClickOn(button.SceneObject);
        Assert.Equal(2, clicks);
        Assert.Equal(ControlState.Disabled, button.State);

        button.SceneObject.IsActive = false;
        button.Click();
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void ValuesThatCodeSetsAreReportedWhenTheyDiffer()
    {
        Slider slider = _canvas.AddSlider(0, 1, 0.5f, value => _changes.Add($"slider {value}"));
        slider.Value = 0.5f;
        slider.Value = 50;
        slider.Maximum = 100;
        slider.SetSilently(20);
        Assert.Equal(["slider 1", "slider 50"], Take());
        Assert.Equal(0.2f, slider.Share);

        Toggle toggle = _canvas.AddToggle("Ready", isOn: true, isOn => _changes.Add($"toggle {isOn}"));
        toggle.IsOn = true;
        toggle.IsOn = false;
        toggle.SetSilently(true);
        Assert.Equal(["toggle False"], Take());

        Dropdown dropdown = _canvas.AddDropdown(
            ["Sea", "Sky"], onChange: index => _changes.Add(FormattableString.Invariant($"dropdown {index}")));
        Assert.Null(dropdown.Chosen);
        dropdown.Index = 1;
        dropdown.Index = 7;
        dropdown.SetOptions(["Sea"]);
        Assert.Equal(0, dropdown.Index);
        dropdown.Index = -1;
        Assert.Equal(["dropdown 1", "dropdown -1"], Take());
    }

    [Fact]
    public void AnEntryOfADropdownIsChosenByTwoClicks()
    {
        Dropdown dropdown = _canvas.AddDropdown(["Sea", "Sky", "Shore"], 0, index => _changes.Add($"{index}"));
        Host.ClickOn(dropdown.SceneObject);
        Assert.True(dropdown.IsOpen);
        Host.ClickOn(dropdown.SceneObject);
        Assert.True(dropdown.IsOpen, "The rest of a double click closes nothing.");

        SceneObject sky = dropdown.SceneObject.GetComponentsInChildren<Button>()
            .First(button => button.SceneObject.GetComponentInChildren<Label>()?.Text == "Sky").SceneObject;
        Host.ClickOn(sky);

        Assert.Equal(["1"], _changes);
        Assert.False(dropdown.IsOpen);
        Host.ClickOn(dropdown.SceneObject);
        Host.ClickAt(new Vector2(5, 5));
        Assert.False(dropdown.IsOpen);
    }

    [Fact]
    public void TypingReplacesTheSelectionWithinTheLimit()
    {
        InputField field = _canvas.AddInputField("Name", _changes.Add);
        field.CharacterLimit = 6;
        field.Text = "Mary";
        Host.ClickOn(field.SceneObject);
        Assert.True(Host.Interface.IsTyping);

        Press(KeyCode.End);
        Host.Input.ReportKey(KeyCode.LeftShift, isDown: true);
        Press(KeyCode.LeftArrow);
        Press(KeyCode.LeftArrow);
        Host.Input.ReportKey(KeyCode.LeftShift, isDown: false);
        Assert.Equal("ry", field.SelectedText);

        Host.Input.ReportText("t⚓x👍🏽🚢");
        Host.Advance();
        Assert.Equal("Mat⚓x", field.Text);
        Press(KeyCode.Backspace);
        Press(KeyCode.Return);
        Assert.Equal(["Mat⚓"], _changes);
        Assert.False(Host.Interface.IsTyping);
    }

    [Fact]
    public void ATextFollowsTheSelectedLanguage()
    {
        DirectoryInfo folder = Directory.CreateDirectory(Path.Combine(Host.Folder.Path, "Strings"));
        foreach ((string code, string text) in (ReadOnlySpan<(string, string)>)[("en", "Fire"), ("de", "Feuer")])
            File.WriteAllText(Path.Combine(folder.CreateSubdirectory(code).FullName, "Menu.json"), $$"""{ "FIRE": "{{text}}" }""");
        Host.Texts.AddFolder(folder.FullName);
        Label label = _canvas.AddLabel("");
        label.SceneObject.AddComponent(new LocalisedText { Table = "Menu", Key = "FIRE" });

        foreach (Locale locale in Host.Texts.Locales)
        {
            Host.Texts.Select(locale);
            Assert.Equal(locale.Code == "de" ? "Feuer" : "Fire", label.Text);
        }
    }

    [Fact]
    public void AListScrollsWithinItsEndsAndSpringsBack()
    {
        ScrollView view = _canvas.AddScrollView("Ships").Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(300, 200));
        for (int i = 0; i < 10; i++)
            view.Content!.AddButton($"{i}").Sized(0, 100);
        Host.Advance();
        Assert.Equal(1, view.NormalisedPosition.Y);

        view.NormalisedPosition = new Vector2(0, 0.5f);
        Assert.Equal(400, view.Content!.AnchoredPosition.Y, 0.01f);

        Host.Input.ReportPointer(new Vector2(100, 100));
        Host.Input.ReportWheel(new Vector2(0, -100));
        Host.Advance();
        Assert.Equal(0, view.NormalisedPosition.Y);

        Host.PressAt(new Vector2(100, 20));
        Host.MovePointer(new Vector2(100, 190));
        Assert.InRange(view.Content.AnchoredPosition.Y, 800 + 20, 800 + 169);
        Host.ReleaseAt(new Vector2(100, 190));
        Advance(120);
        Assert.Equal(800, view.Content.AnchoredPosition.Y, 0.01f);
    }

    /// <summary>A finger rests for a moment before it is lifted.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(10, false)]
    public void AListRunsOnUnlessItWasHeldStill(int framesHeldStill, bool runsOn)
    {
        ScrollView view = _canvas.AddScrollView("Ships").Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(300, 200));
        view.Content!.Sized(300, 5000);
        Host.Advance();

        Host.PressAt(new Vector2(100, 20));
        Host.MovePointer(new Vector2(100, 60));
        Host.MovePointer(new Vector2(100, 100));
        Advance(framesHeldStill);
        Host.ReleaseAt(new Vector2(100, 100));
        Advance(60);

        Assert.Equal(runsOn, view.Content!.AnchoredPosition.Y > 200);
    }

    [Fact]
    public void APressOnAButtonStopsTheListUnderIt()
    {
        ScrollView view = _canvas.AddScrollView("Ships").Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(300, 200));
        int clicks = 0;
        for (int i = 0; i < 100; i++)
            view.Content!.AddButton($"{i}").Sized(0, 40).Clicked += () => clicks++;
        Host.Advance();

        Host.PressAt(new Vector2(100, 20));
        Host.MovePointer(new Vector2(100, 60));
        Host.MovePointer(new Vector2(100, 100));
        Host.ReleaseAt(new Vector2(100, 100));
        Host.PressAt(new Vector2(100, 100));
        Advance(6);
        Host.ReleaseAt(new Vector2(100, 100));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheWheelTurnsAStripToWhatComesNext()
    {
        ScrollView strip = _canvas.AddScrollView("Captains").Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(300, 200));
        (strip.IsHorizontal, strip.IsVertical) = (true, false);
        strip.Content!.Sized(1000, 200);
        Host.Advance();

        Host.Input.ReportPointer(new Vector2(100, 100));
        Host.Input.ReportWheel(new Vector2(0, -100));
        Host.Advance();

        Assert.Equal(1, strip.NormalisedPosition.X);
    }

    [Fact]
    public void ASteadyScreenOf300ElementsAllocatesNothing()
    {
        for (int column = 0; column < 10; column++)
        {
            Image panel = _canvas.AddPanel("Panel").Pin(Anchor.TopLeft, new Vector2(190 * column, 0), new Vector2(180, 0)).StackDown(4, 8);
            for (int row = 0; row < 10; row++)
                panel.AddButton($"Ship {row}");
        }

        Host.Input.ReportPointer(new Vector2(100, 900));
        for (int i = 0; i < 100; i++)
            RunFrame();

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
                RunFrame();
        }));
    }

    private void RunFrame()
    {
        Host.Advance();
        Host.Drawing.BuildFrame();
    }

    private void Press(KeyCode key)
    {
        Host.Input.ReportKey(key, isDown: true);
        Host.Advance();
        Host.Input.ReportKey(key, isDown: false);
        Host.Advance();
    }

    private string[] Take()
    {
        string[] changes = [.. _changes];
        _changes.Clear();
        return changes;
    }
}
