using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The controls and boxes that many screens share, each by itself.</summary>
public sealed class MenuControlTests : ContentFixture
{
    private const string Word = "UI/OkButton";

    private readonly Canvas _canvas;
    private readonly ScreenDriver _player;

    public MenuControlTests()
    {
        DataProvider.Initialise();
        _canvas = Host.Scenes.Active.AddCanvas("Canvas");
        _player = new ScreenDriver(Host);
    }

    [Theory]
    [InlineData("OkButton", 1)]
    [InlineData("CloseButton", 0)]
    [InlineData(null, 0)]
    public void OnlyOkRunsTheActionOfAMessage(string? button, int expectedRuns)
    {
        int runs = 0;
        CreateMessageBox().ShowMessage("Ahoy", () => runs++, closeButtonText: "");
        Assert.Equal("OK", _player.TextOf("OkButton"));

        if (button is null)
            _player.Press(KeyCode.Escape);
        else
            _player.Click(button);

        Assert.Equal(expectedRuns, runs);
        Assert.False(_player.Sees("Ahoy"));
    }

    [Fact]
    public void AMessageGoesByItselfUnlessAnotherHasTakenItsPlace()
    {
        MessageBox box = CreateMessageBox();
        box.ShowMessage("First", autoHide: true);
        Run(3.1f);
        Assert.False(_player.Sees("First"));

        box.ShowMessage("Second", autoHide: true);
        Run(2);
        box.ShowMessage("Third", () => box.ShowMessage("Fourth"), "Go on");
        Run(2);
        _player.ClickText("Go on");
        Assert.True(_player.Sees("Fourth"));
    }

    [Theory]
    [InlineData(0.125f, "12%")]
    [InlineData(0.375f, "38%")]
    [InlineData(1, "100%")]
    public void AShareIsRoundedToTheEvenNeighbour(float share, string shown)
    {
        FloatSliderController slider = _canvas.AddShareRow("Volume", Word);
        slider.Initialise(0.5f, new Range<float>(0, 1));

        slider.ResetToDefaults(share);

        Assert.Equal((share, shown), (slider.SliderValue.Value, slider.TextSliderValue.Text));
    }

    [Theory]
    [InlineData(1366, 768, "2560x1440 1920x1080 1366x768 1280x720", 2)]
    [InlineData(1280, 720, "2560x1440 1920x1080 1280x720", 2)]
    [InlineData(800, 600, "2560x1440 1920x1080 1280x720", -1)]
    public void TheDisplaysResolutionAndTheStoredOneJoinTheList(int width, int height, string entries, int chosen)
    {
        ResolutionDropdown dropdown = _canvas.AddDropdownRow(new ResolutionDropdown { Resolutions = [new(2560, 1440), new(1280, 720)] }, "Size", Word);

        dropdown.Initialise(width, height);

        Assert.Equal(entries, string.Join(' ', dropdown.GetComponent<Dropdown>()!.Options.Select(option => option.Text)));
        Assert.Equal((chosen, new Vector2(width, height)), (dropdown.SelectedIndex, dropdown.Resolution));
    }

    [Fact]
    public void AListOpensBelowItsDropdownAndEscapeClosesOnlyTheList()
    {
        _canvas.SceneObject.AddComponent(new EscapeHandler(() => Assert.Fail("The screen was left.")));
        DifficultyDropdown dropdown = _canvas.AddDifficultyRow("Difficulty", Word);
        dropdown.Initialise(Difficulty.Easy);
        Assert.Equal(Difficulty.Normal, dropdown.Difficulty);

        _player.Click("Difficulty");
        Assert.Equal(dropdown.SceneObject.RectTransform!.WorldBounds.X, _player.FindControl("Harder")!.RectTransform!.WorldBounds.X, tolerance: 1f);
        _player.Press(KeyCode.Escape);
        _player.Choose("Difficulty", "Harder");

        Assert.Equal(Difficulty.Harder, dropdown.Difficulty);
    }

    [Theory]
    [InlineData(true, 396, -100)]
    [InlineData(false, 4, 100)]
    public void TheBarOfAListFollowsTheHand(bool isVertical, float edge, float way)
    {
        ScrollView list = isVertical ? _canvas.AddScrollList("List") : _canvas.AddScrollStrip("List");
        list.Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(400)).Content!.AddRect("Tile").Sized(800, 800);
        Run(0.1f);

        Vector2 from = isVertical ? new Vector2(edge, 200) : new Vector2(200, edge);
        Host.DragPointer(from, from + (isVertical ? new Vector2(0, way) : new Vector2(way, 0)));

        Assert.Equal(0.5f, isVertical ? list.NormalisedPosition.Y : list.NormalisedPosition.X, tolerance: 0.05f);
    }

    [Fact]
    public void AClonedToggleStandsBelowItsSourceAndIsItsOwn()
    {
        ToggleController source = _canvas.AddToggleRow("Source", Word);
        ToggleController clone = SettingsToggleCloner.CloneBelow(source, "Clone", "Cloned")!;
        source.Initialise(false);
        clone.Initialise(false);

        _player.ClickText("Cloned");
        SettingsToggleCloner.SetLocalisedLabel(clone, "Common", "Million", "unused");

        Assert.Equal((false, true), (source.IsChecked.Value, clone.IsChecked.Value));
        Assert.Equal(-72, clone.SceneObject.RectTransform!.AnchoredPosition.Y);
        Assert.Equal("Million", _player.TextOf("Clone"));
        Assert.Empty(Warnings);
    }

    [Theory]
    [InlineData(2520, 0)]
    [InlineData(1920, 0)]
    [InlineData(1440, 0.842f)]
    [InlineData(1080, 1)]
    public void AnElementAdaptsToANarrowScreenAndStaysSo(float width, float adjustment)
    {
        RectTransform element = _canvas.AddRect("Element").Pin(Anchor.Centre, new Vector2(10, 20), new Vector2(300, 200));
        element.SceneObject.AddComponent(new AspectRatioScaler { MinPositionOffsetX = 100, MinHeightOffset = -100 });

        Host.Screen.Resize(new Vector2(width, 1080));
        Run(0.1f);

        Assert.Equal(1 - adjustment / 2, element.Transform.LocalScale.X, tolerance: 0.001f);
        Assert.Equal(10 + 100 * adjustment, element.AnchoredPosition.X, tolerance: 0.1f);
        Assert.Equal(200 - 100 * adjustment, element.Height, tolerance: 0.1f);
        Assert.Equal(300, element.Width);
    }

    private MessageBox CreateMessageBox()
    {
        MessageBox box = _canvas.AddMessageBox();
        box.Initialise(new SingleSoundPlayer(new SilentAudioSource()));
        return box;
    }
}
