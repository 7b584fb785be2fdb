using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>One entry of a <see cref="Dropdown"/>.</summary>
public sealed record DropdownOption(string Text, Sprite? Picture = null)
{
    public static implicit operator DropdownOption(string text) => new(text);
}

/// <summary>Shows one of several entries; a click opens the list of them.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    // Above every canvas of the game.
    private const int ListOrder = 30000;
    private const int MostEntriesSeen = 7;
    private const float Gap = 6;
    private const float BarThickness = 4;

    private readonly List<DropdownOption> _options = [];
    private int _index = -1;
    private SceneObject? _list;

    /// <summary>Raised after the index has changed, by the player or by code.</summary>
    public event Action<int>? Changed;

    public IReadOnlyList<DropdownOption> Options => _options;

    /// <summary>The chosen entry; −1 for none. What lies outside the entries becomes the nearest one.</summary>
    public int Index
    {
        get => _index;
        set
        {
            int before = _index;
            SetSilently(value);
            if (_index != before)
                Changed?.Invoke(_index);
        }
    }

    public DropdownOption? Chosen => _index >= 0 ? _options[_index] : null;

    public bool IsOpen => _list.Exists();

    /// <summary>Shows the text of the chosen entry.</summary>
    public Label? Label { get; set; }

    /// <summary>Shows the picture of the chosen entry.</summary>
    public Image? Picture { get; set; }

    /// <summary>Adds the button of an entry to the open list.</summary>
    public required Func<RectTransform, DropdownOption, Button> AddEntryButton { get; init; }

    /// <summary>Replaces the entries. The index stays as far as it can, without a <see cref="Changed"/>.</summary>
    public void SetOptions(IEnumerable<DropdownOption> options)
    {
        Close();
        _options.Clear();
        _options.AddRange(options);
        SetSilently(_index);
    }

    /// <summary>Chooses an entry without raising <see cref="Changed"/>.</summary>
    public void SetSilently(int index)
    {
        _index = Math.Clamp(index, -1, _options.Count - 1);
        if (Label is { } label)
            label.Text = Chosen?.Text ?? "";
        if (Picture is { } picture)
        {
            picture.Sprite = Chosen?.Picture;
            picture.SceneObject.IsActive = picture.Sprite is not null;
        }
    }

    public void Open()
    {
        if (IsOpen || _options.Count == 0)
            return;

        float height = RectTransform.Height;
        float listHeight = height * Math.Min(_options.Count, MostEntriesSeen);
        bool hasRoomBelow = RectTransform.WorldBounds.Y >= (listHeight + Gap) * Transform.Scale.Y;

        _list = SceneObject.AddChild("List");
        _list.AddComponent(new Canvas { SortingOrder = ListOrder }).Floating().Stretch();
        _list.AddComponent(new EscapeHandler(Close, EscapeRank.Dialog));
        AddShade(_list);
        bool isLong = _options.Count > MostEntriesSeen;
        ScrollView view = _list.GetComponent<Canvas>()!.AddScrollView("Entries", padding: new Edges(0, isLong ? ScrollBar.Room : 0, 0, 0));
        view.GetComponent<Image>()!.Colour = Palette.Popup;
        view.SceneObject.AddComponent<Transition>();
        view.RectTransform.SetAnchors(hasRoomBelow ? Vector2.Zero : new Vector2(0, 1), hasRoomBelow ? new Vector2(1, 0) : Vector2.One);
        view.RectTransform.Pivot = hasRoomBelow ? Anchor.Top : Anchor.Bottom;
        view.RectTransform.SizeDelta = new Vector2(0, listHeight);
        view.RectTransform.AnchoredPosition = new Vector2(0, hasRoomBelow ? -Gap : Gap);
        for (int i = 0; i < _options.Count; i++)
            AddEntry(view.Content!, i, height);
        if (isLong)
        {
            view.SceneObject.AddChild("Bar").AddComponent(new ScrollBar(view, BarThickness))
                .Pin(Anchor.Right, Vector2.Zero, new Vector2(ScrollBar.Room, listHeight));
        }

        if (_index >= 0)
            view.Reveal(view.Content!.SceneObject.Children[_index].RectTransform!);
    }

    public void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    // While it is open, its list covers it, and only a click on that list's bar gets here.
    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && CanInteract)
            Open();
    }

    protected override void Submit()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    protected internal override void OnDisabled() => Close();

    /// <summary>Catches every click beside the list, which closes it.</summary>
    private void AddShade(SceneObject list)
    {
        Vector2 wide = GameScreen.DesignSize * 10;
        SceneObject shade = list.AddChild("Shade");
        shade.AddComponent(new Image { Colour = Colour.Clear }).RectTransform.Size = wide;
        shade.AddComponent<Button>().Clicked += Close;
    }

    private void AddEntry(RectTransform content, int index, float height)
    {
        Button entry = AddEntryButton(content, _options[index]);
        entry.RectTransform.Height = height;
        entry.IsSelected = index == _index;
        entry.Clicked += () => Choose(index);
    }

    private void Choose(int index)
    {
        Close();
        Index = index;
    }
}
