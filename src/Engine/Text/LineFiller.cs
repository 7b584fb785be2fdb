using System.Globalization;

namespace Ironwake.Engine.Text;

/// <summary>One line of laid out text: some pieces in the order in which they are read.</summary>
/// <param name="Width">Without the blanks at its end.</param>
/// <param name="Scale">Of the largest letters in it.</param>
internal readonly record struct TextLine(int FirstPiece, int PieceCount, float Width, float Scale);

/// <summary>
/// Fills lines with pieces, and cuts off what may not be shown. It keeps its memory for the next time.
/// </summary>
internal sealed class LineFiller
{
    private const string EllipsisSign = "…";

    private string _text = "";
    private float _size;
    private float _spacing;
    private float _width;

    public List<TextPiece> Pieces { get; } = [];

    public List<TextLine> Lines { get; } = [];

    /// <summary>Whether a word had to be torn because it was wider than the lines.</summary>
    public bool HasTornWord { get; private set; }

    public float WidestLine
    {
        get
        {
            float widest = 0;
            foreach (TextLine line in Lines)
                widest = Math.Max(widest, line.Width);
            return widest;
        }
    }

    /// <param name="width">At which lines end; infinite for text that doesn't wrap.</param>
    public void Fill(string text, List<TextPiece> pieces, float size, float spacing, float width)
    {
        _text = text;
        _size = size;
        _spacing = spacing;
        _width = Loosen(width);
        Pieces.Clear();
        Lines.Clear();
        HasTornWord = false;

        int lineStart = 0;
        float lineWidth = 0;
        for (int i = 0; i < pieces.Count;)
        {
            int end = EndOfUnit(pieces, i, out float solidWidth);
            if (lineWidth + solidWidth > _width && Pieces.Count > lineStart)
                EndLine(ref lineStart, ref lineWidth);

            bool isTooWide = solidWidth > _width;
            for (; i < end; i++)
            {
                if (isTooWide && !pieces[i].IsBlank)
                    AddTorn(pieces[i], ref lineStart, ref lineWidth);
                else
                    Add(pieces[i], ref lineWidth);
            }

            if (pieces[end - 1].IsLineBreak)
                EndLine(ref lineStart, ref lineWidth);
        }

        EndLine(ref lineStart, ref lineWidth);
    }

    /// <summary>Leaves out what is more than so many lines, or wider than the box, and lets "…" say so.</summary>
    public void Cut(int lineCount, float width)
    {
        // A layout may squeeze a box to less than nothing, where an empty line would have to give something up.
        _width = Loosen(Math.Max(0, width));
        bool losesLines = lineCount < Lines.Count;
        if (losesLines)
            Lines.RemoveRange(lineCount, Lines.Count - lineCount);
        for (int i = 0; i < Lines.Count; i++)
        {
            bool goesOnUnseen = losesLines && i == Lines.Count - 1;
            if (Lines[i].Width > _width || goesOnUnseen)
                Lines[i] = Shorten(Lines[i]);
        }
    }

    /// <summary>A box that was made from a text's own measures must hold it in spite of rounding.</summary>
    private static float Loosen(float width) => width * 1.0001f;

    /// <summary>The end of the pieces that stay in one line, and their width without the blanks after them.</summary>
    private int EndOfUnit(List<TextPiece> pieces, int first, out float solidWidth)
    {
        float width = 0;
        solidWidth = 0;
        int i = first;
        do
        {
            width += pieces[i].WidthAt(_size, _spacing);
            if (!pieces[i].IsBlank)
                solidWidth = width - pieces[i].SpacingAt(_spacing);
        }
        while (!pieces[i++].MayEndLine && i < pieces.Count);
        return i;
    }

    private void Add(in TextPiece piece, ref float lineWidth)
    {
        Pieces.Add(piece);
        lineWidth += piece.WidthAt(_size, _spacing);
    }

    private void AddTorn(TextPiece piece, ref int lineStart, ref float lineWidth)
    {
        while (lineWidth + piece.WidthAt(_size, _spacing) - piece.SpacingAt(_spacing) > _width)
        {
            int length = FittingLength(piece, _width - lineWidth);
            if (length == 0 && Pieces.Count == lineStart)
                length = StringInfo.GetNextTextElementLength(_text.AsSpan(piece.Start, piece.Length));
            if (length == piece.Length)
                break;

            if (length > 0)
            {
                Add(piece.Cut(_text, piece.Start, length), ref lineWidth);
                piece = piece.Cut(_text, piece.Start + length, piece.Length - length);
                HasTornWord = true;
            }

            EndLine(ref lineStart, ref lineWidth);
        }

        Add(piece, ref lineWidth);
    }

    /// <summary>How many characters from the start of a piece are no wider than <paramref name="width"/>.</summary>
    private int FittingLength(in TextPiece piece, float width)
    {
        int fitting = 0;
        int next = 0;
        while (next < piece.Length)
        {
            next += StringInfo.GetNextTextElementLength(_text.AsSpan(piece.Start + next, piece.Length - next));
            if (piece.Cut(_text, piece.Start, next).WidthAt(_size, _spacing) > width)
                break;
            if (LineBreaking.MayTearAfter(_text[piece.Start + next - 1]))
                fitting = next;
        }

        return fitting;
    }

    private void EndLine(ref int lineStart, ref float lineWidth)
    {
        Lines.Add(Measure(lineStart, Pieces.Count - lineStart));
        lineStart = Pieces.Count;
        lineWidth = 0;
    }

    private TextLine Measure(int first, int count)
    {
        float width = 0;
        float solidWidth = 0;
        float scale = 0;
        for (int i = first; i < first + count; i++)
        {
            TextPiece piece = Pieces[i];
            width += piece.WidthAt(_size, _spacing);
            scale = Math.Max(scale, piece.Emphasis.Scale);
            if (!piece.IsBlank)
                solidWidth = width - piece.SpacingAt(_spacing);
        }

        return new TextLine(first, count, solidWidth, scale == 0 ? 1 : scale);
    }

    /// <summary>Takes letters from the end of a line until it fits with the sign that says so.</summary>
    private TextLine Shorten(TextLine line)
    {
        // The shortened line goes to the end of the list, so that no other line's pieces move.
        int first = Pieces.Count;
        TextPiece last = Pieces[line.FirstPiece + line.PieceCount - 1];
        TextPiece ellipsis = last;
        ellipsis.Start = last.End;
        ellipsis.Length = 0;
        ellipsis.Level = ellipsis.ParagraphLevel;
        ellipsis.IsBlank = false;
        ellipsis.IsLineBreak = false;
        ellipsis.Face = last.Face.Has(EllipsisSign[0]) ? last.Face : FontFaces.Inter(FontWeight.Regular);
        ellipsis.Word = ellipsis.Face.Shape(EllipsisSign, ellipsis.IsRightToLeft);
        float room = _width - ellipsis.WidthAt(_size, _spacing);

        float width = 0;
        for (int i = line.FirstPiece; i < line.FirstPiece + line.PieceCount; i++)
        {
            TextPiece piece = Pieces[i];
            float pieceWidth = piece.WidthAt(_size, _spacing);
            if (width + pieceWidth > room)
            {
                int length = FittingLength(piece, room - width);
                if (length > 0)
                    Pieces.Add(piece.Cut(_text, piece.Start, length));
                break;
            }

            Pieces.Add(piece);
            width += pieceWidth;
        }

        while (Pieces.Count > first && Pieces[^1].IsBlank)
            Pieces.RemoveAt(Pieces.Count - 1);
        Pieces.Add(ellipsis);
        return Measure(first, Pieces.Count - first);
    }
}
