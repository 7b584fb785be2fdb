/*
 * Edits a single line of text through a caret and an anchor, two positions in the string whose
 * span is the selection. InterfaceSystem passes keys to HandleKeys while the field has the focus,
 * and pointer presses and drags move the same two positions. Typing, pasting and deleting all end
 * in Replace, and the caret itself is only set by MoveCaret. Nothing visible changes at that
 * moment: OnLateFrame copies the state to the label, placeholder, caret and selection, so these
 * four may lag behind the text until then.
 */
using System.Globalization;
using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>One line of text that the player types.</summary>
public sealed class InputField : Control, IDrag
{
    private const float BlinkTime = 0.5f;
    private const float CaretRoom = 2;

    private readonly KeyRepeater _repeater = new();
    private string _text = "";
    private int _caret;
    /// <summary>
    /// The end of the selection that stays put while the caret extends it. It may lie on either
    /// side of the caret; equal positions mean that nothing is selected.
    /// </summary>
    private int _anchor;
    private float _caretShownAt;

    /// <summary>Raised when the player ends the input with Return.</summary>
    public event Action<string>? Submitted;

    /// <summary>What is typed, or was set. The caret goes to the end of a text that is set.</summary>
    public string Text
    {
        get => _text;
        set
        {
            _text = value;
            MoveCaret(value.Length, extends: false);
        }
    }

    /// <summary>The longest text that can be typed, in characters; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>The part of the text that typing replaces.</summary>
    public string SelectedText => _text[SelectionStart..SelectionEnd];

    /// <summary>Shows the text. Its parent should clip it.</summary>
    public Label? Label { get; set; }

    /// <summary>Seen while there is no text.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>The line at which text is typed, a sibling of the label.</summary>
    public Image? Caret { get; set; }

    /// <summary>Lies behind selected text, a sibling of the label.</summary>
    public Image? Selection { get; set; }

    private int SelectionStart => Math.Min(_caret, _anchor);

    private int SelectionEnd => Math.Max(_caret, _anchor);

    public void SelectAll()
    {
        _anchor = 0;
        MoveCaret(_text.Length, extends: true);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer.Button != PointerButton.Primary || !CanInteract)
            return;
        // Gaining the focus selects the whole text through OnFocusChanged, so the caret is placed
        // afterwards; the other way round, the click's position would be lost.
        Focus();
        MoveCaret(FindCharacter(pointer.Position), extends: false);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && IsFocused)
            MoveCaret(FindCharacter(pointer.Position), extends: true);
    }

    protected internal override void HandleKeys(InputState input)
    {
        if (input.WasPressed(KeyCode.Return) || input.WasPressed(KeyCode.KeypadEnter))
        {
            // The focus is given up before the event is raised, so a listener can focus this or
            // another field and that choice stands.
            GameHost.Current.Interface.Focused = null;
            Submitted?.Invoke(_text);
            return;
        }

        Edit(input);
        if (IsControlHeld(input))
            UseClipboard(input);
        else
            Insert(input.TypedText);
    }

    protected internal override void OnFocusChanged(bool isFocused)
    {
        if (isFocused)
            SelectAll();
        else
            _anchor = _caret;
    }

    protected internal override void OnLateFrame()
    {
        if (Label is not { } label)
            return;

        // The label takes the text before ShowCaret runs, because the caret and selection are
        // measured in the label's layout.
        if (label.Text != _text)
            label.Text = _text;
        if (Placeholder is { } placeholder)
            placeholder.IsEnabled = _text.Length == 0;
        ShowCaret(label);
    }

    private static bool IsControlHeld(InputState input) =>
        input.IsHeld(KeyCode.LeftControl) || input.IsHeld(KeyCode.RightControl);

    private void Edit(InputState input)
    {
        bool extends = input.IsHeld(KeyCode.LeftShift) || input.IsHeld(KeyCode.RightShift);
        bool hasSelection = _caret != _anchor;
        // Without Shift, an arrow only collapses a selection to its edge: with the anchor at 2 and
        // the caret at 5, Left goes to 2 and not to 4.
        if (_repeater.IsDue(input, KeyCode.LeftArrow))
            MoveCaret(hasSelection && !extends ? SelectionStart : Before(_caret), extends);
        if (_repeater.IsDue(input, KeyCode.RightArrow))
            MoveCaret(hasSelection && !extends ? SelectionEnd : After(_caret), extends);
        if (input.WasPressed(KeyCode.Home))
            MoveCaret(0, extends);
        if (input.WasPressed(KeyCode.End))
            MoveCaret(_text.Length, extends);
        // At the start of the text, Before gives 0, so Replace gets an empty span and does
        // nothing. Delete at the end works out likewise.
        if (_repeater.IsDue(input, KeyCode.Backspace))
            Replace(hasSelection ? SelectionStart : Before(_caret), SelectionEnd, "");
        if (_repeater.IsDue(input, KeyCode.Delete))
            Replace(SelectionStart, hasSelection ? SelectionEnd : After(_caret), "");
    }

    private void UseClipboard(InputState input)
    {
        IWindow window = GameHost.Current.Window;
        if (input.WasPressed(KeyCode.A))
            SelectAll();
        // Copying comes before the cut below, which empties the selection. Without a selection the
        // clipboard keeps its content.
        if (SelectedText.Length > 0 && (input.WasPressed(KeyCode.C) || input.WasPressed(KeyCode.X)))
            window.ClipboardText = SelectedText;
        if (input.WasPressed(KeyCode.X))
            Replace(SelectionStart, SelectionEnd, "");
        if (input.WasPressed(KeyCode.V))
            Insert(window.ClipboardText);
    }

    private void Insert(string typed)
    {
        if (typed.Length == 0)
            return;

        // Selected characters are about to be replaced, so they count as free: a limit of 10 with
        // 8 characters, 3 of them selected, leaves room for 5. The Text setter doesn't apply the
        // limit, so the room can be negative; LastBoundary then returns 0 and nothing is inserted.
        int room = CharacterLimit > 0 ? CharacterLimit - (_text.Length - SelectedText.Length) : int.MaxValue;
        string accepted = string.Concat(typed.Where(static sign => !char.IsControl(sign)));
        if (accepted.Length > room)
            accepted = accepted[..LastBoundary(accepted, room)];
        if (accepted.Length > 0)
            Replace(SelectionStart, SelectionEnd, accepted);
    }

    private void Replace(int start, int end, string by)
    {
        if (start == end && by.Length == 0)
            return;
        // Both positions refer to the old text, so the caret moves only after the new one is
        // stored. It lands behind the inserted part.
        _text = string.Concat(_text.AsSpan(0, start), by, _text.AsSpan(end));
        MoveCaret(start + by.Length, extends: false);
    }

    private void MoveCaret(int to, bool extends)
    {
        _caret = to;
        if (!extends)
            _anchor = to;
        // Restarts the blinking, so the caret is visible right after each move. Text can be set
        // before a host runs, when there is no clock to read.
        _caretShownAt = GameHost.IsRunning ? GameHost.Current.Clock.RealTime : 0;
    }

    // A letter can be several characters long; the caret never stands within one.
    private int After(int position) =>
        position < _text.Length ? position + StringInfo.GetNextTextElementLength(_text, position) : position;

    private int Before(int position) => position > 0 ? LastBoundary(_text, position - 1) : 0;

    /// <summary>The end of the last letter that ends at a position or before it.</summary>
    private static int LastBoundary(string text, int position)
    {
        int boundary = 0;
        while (boundary < text.Length)
        {
            // Steps over whole letters from the start. In a text with a letter of one character
            // and then one of two, position 2 gives 1, as the second letter ends at 3.
            int next = boundary + StringInfo.GetNextTextElementLength(text, boundary);
            if (next > position)
                break;
            boundary = next;
        }

        return boundary;
    }

    private int FindCharacter(Vector2 screen)
    {
        if (Label is not { } label)
            return _text.Length;

        RectTransform rect = label.RectTransform;
        // The layout may still belong to an earlier, longer text, since the label is updated late
        // in the frame; clamping keeps the result within the current one.
        return Math.Clamp(label.Layout.FindCharacter(rect.ScreenToLocal(screen) - rect.Area.Min), 0, _text.Length);
    }

    private void ShowCaret(Label label)
    {
        RectTransform text = label.RectTransform;
        float caret = label.Layout.GetCaret(_caret).X;
        // Scrolling can move the label, so it must precede the reading of its position below.
        ScrollTo(caret, text);

        float corner = text.Transform.LocalPosition.X + text.Area.X;
        if (Caret is { } line)
        {
            float sinceMoved = GameHost.Current.Clock.RealTime - _caretShownAt;
            // Visible in the first half of each period of 1: at 1.2 after the last move, the
            // remainder 0.2 is below 0.5 and the line shows.
            line.IsEnabled = IsFocused && sinceMoved % (2 * BlinkTime) < BlinkTime;
            line.Transform.LocalPosition = new Vector3(corner + caret, 0, 0);
        }

        if (Selection is { } selection)
        {
            float from = label.Layout.GetCaret(SelectionStart).X;
            float to = label.Layout.GetCaret(SelectionEnd).X;
            selection.IsEnabled = IsFocused && _caret != _anchor;
            selection.RectTransform.Width = to - from;
            selection.Transform.LocalPosition = new Vector3(corner + (from + to) / 2, 0, 0);
        }
    }

    /// <summary>Moves the text so that the caret is within the parent's rectangle.</summary>
    private static void ScrollTo(float caret, RectTransform text)
    {
        if (text.SceneObject.Parent?.RectTransform is not { } window)
            return;

        // Scrolls no further than needed. With a window 100 wide and no scroll yet, a caret at 150
        // gives 150 - 100 + 2 = 52. Going back to 80 keeps 52, while going to 30 lowers it to 30,
        // which puts the caret at the left edge.
        float passed = Math.Max(caret - window.Width + CaretRoom, Math.Min(-text.AnchoredPosition.X, caret));
        text.AnchoredPosition = text.AnchoredPosition with { X = -Math.Max(0, passed) };
    }
}
