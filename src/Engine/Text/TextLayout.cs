using System.Globalization;
using System.Numerics;

namespace Ironwake.Engine.Text;

/// <summary>
/// A text set into a box: it can be measured without a window, and it draws itself. It is worked out when it is first
/// asked for after a change, so it costs nothing while nothing changes.
/// </summary>
/// <remarks>
/// The box's lower left corner is the origin, and y points up. A box without a limit (infinite) in a direction is a
/// line there: the text begins at it, ends at it or is centred on it, as the style aligns it. Only for the main thread.
/// </remarks>
public sealed partial class TextLayout
{
    // Inter's own measures, for a font size of 1. Letters from other fonts keep to them too, so lines stay even.
    private const float Ascent = 0.969f;
    private const float LineHeight = 1.21f;

    private readonly List<TextPiece> _pieces = [];
    private readonly LineFiller _filler = new();
    private readonly List<float> _pieceLefts = [];
    private readonly List<float> _baselines = [];
    private string _text;
    private TextStyle _style;
    private Vector2 _box = new(float.PositiveInfinity);
    private MarkedText _marked = new("", []);
    private bool _isSplit;
    private bool _isSet;
    private bool _isCut;
    private float _fontSize;
    private float _height;

    // A label that fits both its measures asks for two widths in every frame: none, and its own.
    private (float Width, Vector2 Size)? _preferredUnlimited;
    private (float Width, Vector2 Size)? _preferredLimited;

    public TextLayout(string text = "", TextStyle? style = null)
    {
        _text = text;
        _style = style ?? TextStyle.Default;
    }

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            ForgetPieces();
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            if (_style == value)
                return;
            _style = value;
            ForgetPieces();
        }
    }

    /// <summary>Width and height of the box; infinite where there is no limit.</summary>
    public Vector2 Box
    {
        get => _box;
        set
        {
            if (_box == value)
                return;
            _box = value;
            _isSet = false;
        }
    }

    /// <summary>The text without its markup. Character positions count in it.</summary>
    public string PlainText
    {
        get
        {
            Split();
            return _marked.Text;
        }
    }

    /// <summary>The size at which the text is set, after best fit.</summary>
    public float FontSize
    {
        get
        {
            Set();
            return _fontSize;
        }
    }

    public int LineCount
    {
        get
        {
            Set();
            return _filler.Lines.Count;
        }
    }

    /// <summary>Where the text lies, in the coordinates of the box.</summary>
    public Rect Area
    {
        get
        {
            Set();
            float width = _filler.WidestLine;
            return new Rect(LeftOf(width), Top - _height, width, _height);
        }
    }

    /// <summary>Whether some of the text is left out, or a word is torn, because the box is too small.</summary>
    public bool IsCut
    {
        get
        {
            Set();
            return _isCut;
        }
    }

    private float Spacing => _style.LetterSpacing * _fontSize / _style.Size;

    private float Top => _style.Vertical switch
    {
        VerticalAlignment.Top => float.IsFinite(_box.Y) ? _box.Y : 0,
        VerticalAlignment.Middle => ((float.IsFinite(_box.Y) ? _box.Y : 0) + _height) / 2,
        VerticalAlignment.Bottom => _height,
        _ => throw new InvalidOperationException($"Unknown alignment {_style.Vertical}"),
    };

    /// <summary>The room that the text wants at its style's size, in lines no wider than <paramref name="width"/>.</summary>
    public Vector2 GetPreferredSize(float width = float.PositiveInfinity)
    {
        ref (float Width, Vector2 Size)? preferred = ref float.IsInfinity(width) ? ref _preferredUnlimited : ref _preferredLimited;
        if (preferred is { } known && known.Width == width)
            return known.Size;

        Split();
        LineFiller filler = new();
        filler.Fill(_marked.Text, _pieces, _style.Size, _style.LetterSpacing, _style.Wraps ? width : float.PositiveInfinity);
        Vector2 size = new(filler.WidestLine, HeightOf(filler, _style.Size));
        preferred = (width, size);
        return size;
    }

    /// <summary>Where a caret stands before a character: a line without width, in the coordinates of the box.</summary>
    public Rect GetCaret(int character)
    {
        Set();
        int line = _filler.Lines.Count - 1;
        while (line > 0 && character < StartOf(line))
            line--;
        return new Rect(
            CaretX(line, character), _baselines[line] + (Ascent - LineHeight) * _fontSize, 0, LineHeight * _fontSize);
    }

    /// <summary>The character before which a caret stands that is set at a point.</summary>
    public int FindCharacter(Vector2 point)
    {
        Set();
        int line = 0;
        while (line < _filler.Lines.Count - 1 && point.Y < _baselines[line] + (Ascent - LineHeight) * _fontSize)
            line++;

        int start = StartOf(line);
        int end = line + 1 < _filler.Lines.Count ? StartOf(line + 1) - 1 : _marked.Text.Length;
        int nearest = start;
        float least = float.PositiveInfinity;
        for (int i = start; i <= end;)
        {
            float distance = Math.Abs(CaretX(line, i) - point.X);
            if (distance < least)
                (least, nearest) = (distance, i);
            i += i < end ? StringInfo.GetNextTextElementLength(_marked.Text.AsSpan(i, end - i)) : 1;
        }

        return nearest;
    }

    private void ForgetPieces()
    {
        _isSplit = false;
        _isSet = false;
        _preferredUnlimited = _preferredLimited = null;
    }

    private void Split()
    {
        if (_isSplit)
            return;
        _marked = Markup.Read(Tidy(_text), _style.HasMarkup);

        // The runtime has no capital for "ß". "SS" would shift the places that the markup refers to.
        if (_style.IsInCapitals)
            _marked = _marked with { Text = _marked.Text.ToUpperInvariant().Replace('ß', 'ẞ') };
        TextSplitter.Split(_marked, _style, _pieces);
        _isSplit = true;
    }

    private static string Tidy(string text) =>
        text.AsSpan().ContainsAny('\r', '\t') ? text.Replace("\r\n", "\n").Replace('\r', '\n').Replace('\t', ' ') : text;

    /// <summary>Works out the lines and where everything in them lies.</summary>
    private void Set()
    {
        if (_isSet)
            return;

        Split();
        _fontSize = _style.Size;
        if (_style.HasBestFit)
            _fontSize = FindBestFit();
        else
            Fill(_fontSize);

        _isCut = _filler.HasTornWord;
        if (_style.Overflow != TextOverflow.Spill)
        {
            int fitting = CountFittingLines();
            _isCut |= fitting < _filler.Lines.Count || _filler.WidestLine > _box.X * 1.0001f;
            _filler.Cut(fitting, _box.X);
        }

        _height = HeightOf(_filler, _fontSize);
        PlaceLines();
        PlaceSigns();
        _isSet = true;
    }

    private void Fill(float size) => _filler.Fill(
        _marked.Text, _pieces, size, _style.LetterSpacing * size / _style.Size, _style.Wraps ? _box.X : float.PositiveInfinity);

    /// <summary>The greatest whole step above the smallest size at which everything fits; the lines are filled for it.</summary>
    private float FindBestFit()
    {
        int fitting = 0;
        int tooLarge = Math.Max(0, (int)(_style.LargestSize - _style.SmallestSize)) + 1;
        while (tooLarge - fitting > 1)
        {
            int middle = (fitting + tooLarge) / 2;
            float size = _style.SmallestSize + middle;
            Fill(size);
            bool fits = !_filler.HasTornWord && _filler.WidestLine <= _box.X * 1.0001f
                && HeightOf(_filler, size) <= _box.Y * 1.0001f;
            if (fits)
                fitting = middle;
            else
                tooLarge = middle;
        }

        Fill(_style.SmallestSize + fitting);
        return _style.SmallestSize + fitting;
    }

    /// <summary>How many lines the box holds. The first is always shown, or a low box would hide all.</summary>
    private int CountFittingLines()
    {
        float height = LineHeight * _fontSize * _filler.Lines[0].Scale;
        int count = 1;
        while (count < _filler.Lines.Count)
        {
            height += Advance(count, _filler, _fontSize);
            if (height > _box.Y * 1.0001f)
                break;
            count++;
        }

        return count;
    }

    private float HeightOf(LineFiller filler, float size)
    {
        float height = LineHeight * size * filler.Lines[0].Scale;
        for (int i = 1; i < filler.Lines.Count; i++)
            height += Advance(i, filler, size);
        return height;
    }

    /// <summary>How far a line lies below the one before it.</summary>
    private float Advance(int line, LineFiller filler, float size) =>
        LineHeight * size * filler.Lines[line].Scale * _style.LineSpacing;

    private void PlaceLines()
    {
        _baselines.Clear();
        _pieceLefts.Clear();
        for (int i = 0; i < _filler.Pieces.Count; i++)
            _pieceLefts.Add(0);

        float baseline = Top - Ascent * _fontSize * _filler.Lines[0].Scale;
        for (int i = 0; i < _filler.Lines.Count; i++)
        {
            if (i > 0)
                baseline -= Advance(i, _filler, _fontSize);
            _baselines.Add(baseline);
            PlacePieces(_filler.Lines[i]);
        }
    }

    private void PlacePieces(TextLine line)
    {
        Span<int> order = line.PieceCount <= 256 ? stackalloc int[line.PieceCount] : new int[line.PieceCount];
        PutInVisualOrder(line, order);
        float x = LeftOf(line.Width);
        // Blanks at the end of a line that is read to the left lie at its left; they don't push the text.
        for (int i = 0; i < order.Length && _filler.Pieces[order[i]] is { IsBlank: true, ParagraphLevel: 1 } blank; i++)
            x -= blank.WidthAt(_fontSize, Spacing);

        foreach (int piece in order)
        {
            _pieceLefts[piece] = x;
            x += _filler.Pieces[piece].WidthAt(_fontSize, Spacing);
        }
    }

    /// <summary>Puts pieces from left to right: each stretch of the greatest level is turned round, then of the next.</summary>
    private void PutInVisualOrder(TextLine line, Span<int> order)
    {
        byte greatest = 0;
        for (int i = 0; i < order.Length; i++)
        {
            order[i] = line.FirstPiece + i;
            greatest = Math.Max(greatest, _filler.Pieces[order[i]].Level);
        }

        for (byte level = greatest; level > 0; level--)
        {
            for (int start = 0; start < order.Length; start++)
            {
                int end = start;
                while (end < order.Length && _filler.Pieces[order[end]].Level >= level)
                    end++;
                order[start..end].Reverse();
                start = Math.Max(start, end - 1);
            }
        }
    }

    private float LeftOf(float width)
    {
        float box = float.IsFinite(_box.X) ? _box.X : 0;
        return _style.Horizontal switch
        {
            HorizontalAlignment.Left => 0,
            HorizontalAlignment.Centre => (box - width) / 2,
            HorizontalAlignment.Right => box - width,
            _ => throw new InvalidOperationException($"Unknown alignment {_style.Horizontal}"),
        };
    }

    private int StartOf(int line)
    {
        TextLine found = _filler.Lines[line];
        return found.PieceCount > 0 ? _filler.Pieces[found.FirstPiece].Start : _marked.Text.Length;
    }

    private float CaretX(int lineIndex, int character)
    {
        TextLine line = _filler.Lines[lineIndex];
        if (line.PieceCount == 0)
            return LeftOf(0);

        int index = line.FirstPiece;
        int last = line.FirstPiece + line.PieceCount - 1;
        while (index < last && character >= _filler.Pieces[index].End)
            index++;
        TextPiece piece = _filler.Pieces[index];
        return _pieceLefts[index] + CaretXWithin(piece, character - piece.Start);
    }

    private float CaretXWithin(in TextPiece piece, int character)
    {
        float width = piece.WidthAt(_fontSize, Spacing);
        float x = piece.IsRightToLeft ? width : character <= 0 ? 0 : width;
        foreach (ShapedLetter letter in piece.Word.Letters)
        {
            bool lies = piece.IsRightToLeft ? letter.TextIndex < character : letter.TextIndex >= character;
            if (lies)
                x = Math.Min(x, letter.X * _fontSize * piece.Emphasis.Scale + letter.Cluster * piece.SpacingAt(Spacing));
        }

        return x;
    }
}
