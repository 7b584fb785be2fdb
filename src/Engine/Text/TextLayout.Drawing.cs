/*
 * Turns the finished lines into vertices and hands them to a DrawList. Set ends by calling
 * PlaceSigns, which notes each sign's place in the box; Draw then has MakeVertices fetch the
 * pictures from GlyphAtlas and build one quad for each sign that has something to show. Both
 * results are kept: the signs until the text is set again, the vertices until the matrices, the
 * tint or the atlas's generation change as well. The list of indices is shared by all layouts.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Text;

/// <content>Drawing: signs become rectangles that lie exactly on the screen's pixels.</content>
public sealed partial class TextLayout
{
    private static readonly List<int> _quadIndices = [];

    private readonly List<PlacedSign> _signs = [];
    private readonly List<Vertex> _vertices = [];
    /// <summary>
    /// Runs of quads with one texture; End is the vertex count behind the last of them.
    /// </summary>
    private readonly List<(Texture Texture, int End)> _stretches = [];
    /// <summary>
    /// What the kept vertices were made for. The generation is part of it because they hold places
    /// in the atlas.
    /// </summary>
    private (Matrix3x2 ToPass, Matrix3x2 ToScreen, Colour Tint, int Generation) _drawnFor;

    /// <summary>Adds the text to a list. <paramref name="toPass"/> leads from the box to the coordinates of the pass.</summary>
    public void Draw(DrawList list, in Matrix3x2 toPass, Colour tint)
    {
        Set();
        if (_signs.Count == 0 || tint.A <= 0)
            return;

        (Matrix3x2, Matrix3x2, Colour, int) wanted = (toPass, list.ToScreen, tint, TextureAtlas.Shared.Generation);
        if (_vertices.Count == 0 || _drawnFor != wanted)
        {
            MakeVertices(list, toPass, tint);
            _drawnFor = wanted;
        }

        ReadOnlySpan<Vertex> vertices = CollectionsMarshal.AsSpan(_vertices);
        int start = 0;
        foreach ((Texture texture, int end) in _stretches)
        {
            list.AddTriangles(texture, vertices[start..end], QuadIndices((end - start) / 4));
            start = end;
        }
    }

    private void PlaceSigns()
    {
        _signs.Clear();
        // Without vertices the next Draw must make new ones, even if nothing else differs.
        _vertices.Clear();
        for (int line = 0; line < _filler.Lines.Count; line++)
        {
            TextLine found = _filler.Lines[line];
            // Goes by the lines, not through all pieces: Cut leaves the old pieces of a shortened
            // line in the list. The left edges share the pieces' indices, so PlaceLines must have
            // run before.
            for (int i = found.FirstPiece; i < found.FirstPiece + found.PieceCount; i++)
                PlaceSigns(_filler.Pieces[i], _pieceLefts[i], _baselines[line]);
        }
    }

    private void PlaceSigns(in TextPiece piece, float left, float baseline)
    {
        if (piece.IsBlank)
            return;

        float size = _fontSize * piece.Emphasis.Scale;
        float spacing = piece.SpacingAt(Spacing);
        Colour colour = piece.Emphasis.Colour ?? _style.Colour;
        foreach (ShapedLetter letter in piece.Word.Letters)
        {
            // Letters are shaped for a font size of 1. With X 1.5, size 20, cluster 2 and spacing
            // 1, the sign stands 32 to the right of the piece's left edge.
            Vector2 position = new(left + letter.X * size + letter.Cluster * spacing, baseline + letter.Y * size);
            _signs.Add(new PlacedSign(piece.Face, letter.Glyph, position, size, colour, piece.Emphasis.IsItalic));
        }
    }

    private void MakeVertices(DrawList list, in Matrix3x2 toPass, Colour tint)
    {
        _vertices.Clear();
        _stretches.Clear();
        Matrix3x2 toScreen = toPass * list.ToScreen;
        // The length that one unit along the box's x axis has on the screen, which holds for
        // turned text too.
        float scale = new Vector2(toScreen.M11, toScreen.M12).Length();
        bool isUpright = toScreen is { M11: > 0, M12: 0, M21: 0, M22: > 0 };
        // Signs fitted to pixels are placed on the screen and must be led back to the pass, which
        // needs an inverse.
        bool canReturn = Matrix3x2.Invert(list.ToScreen, out Matrix3x2 toPassAgain);
        foreach (PlacedSign sign in CollectionsMarshal.AsSpan(_signs))
        {
            float wanted = sign.Size * scale;
            float size = GlyphAtlas.RoundSize(wanted);
            uint colour = (sign.Colour * tint).ToPremultiplied();
            // The rounded size is used without stretching here, so the picture's pixels match the
            // screen's. Elsewhere it is scaled: size 200 shown three times as large wants 600,
            // gets 384, and each picture pixel covers 200 / 384 units.
            if (isUpright && canReturn && wanted <= GlyphAtlas.LargestSize)
                AddOnPixels(sign, size, Vector2.Transform(sign.Position, toScreen), toPassAgain, colour);
            else if (wanted > 0)
                AddFreely(sign, size, sign.Size / size, toPass, colour);
        }
    }

    private void AddOnPixels(in PlacedSign sign, float size, Vector2 pixel, in Matrix3x2 toPass, uint colour)
    {
        // Rounds to the nearest quarter of a pixel: 10.6 becomes 10.5, so whole pixel 10 and phase
        // 2; 10.9 becomes 11 with phase 0. Floor keeps the phase from 0 to 3 left of zero too:
        // -0.3 gives pixel -1 and phase 3.
        float x = MathF.Floor(pixel.X * GlyphAtlas.Phases + 0.5f) / GlyphAtlas.Phases;
        float wholeX = MathF.Floor(x);
        int phase = (int)((x - wholeX) * GlyphAtlas.Phases);
        GlyphPicture picture = GlyphAtlas.Get(sign.Face, sign.Glyph, size, phase, sign.IsItalic);
        if (picture.IsEmpty)
            return;

        // Height has no phases, so the base line goes to a whole pixel.
        Rect area = new(wholeX + picture.Left, MathF.Round(pixel.Y) + picture.Bottom, picture.Width, picture.Height);
        AddQuad(picture.Region, area, toPass, colour);
    }

    /// <summary>For text that is turned, mirrored or very large.</summary>
    private void AddFreely(in PlacedSign sign, float size, float unitsPerPixel, in Matrix3x2 toPass, uint colour)
    {
        GlyphPicture picture = GlyphAtlas.Get(sign.Face, sign.Glyph, size, 0, sign.IsItalic);
        if (picture.IsEmpty)
            return;

        Rect area = new(
            sign.Position.X + picture.Left * unitsPerPixel,
            sign.Position.Y + picture.Bottom * unitsPerPixel,
            picture.Width * unitsPerPixel,
            picture.Height * unitsPerPixel);
        AddQuad(picture.Region, area, toPass, colour);
    }

    private void AddQuad(in TextureRegion region, Rect area, in Matrix3x2 toPass, uint colour)
    {
        Vector2 min = area.Min;
        Vector2 max = area.Max;
        // The corners go round from the lower left by way of the lower right. QuadIndices relies
        // on this order and on four vertices for each quad.
        _vertices.Add(new Vertex(Vector2.Transform(min, toPass), new Vector2(region.Left, region.Bottom), colour));
        _vertices.Add(new Vertex(
            Vector2.Transform(new Vector2(max.X, min.Y), toPass), new Vector2(region.Right, region.Bottom), colour));
        _vertices.Add(new Vertex(Vector2.Transform(max, toPass), new Vector2(region.Right, region.Top), colour));
        _vertices.Add(new Vertex(
            Vector2.Transform(new Vector2(min.X, max.Y), toPass), new Vector2(region.Left, region.Top), colour));

        // Joins the last stretch alone; a texture that comes back later starts a new one, which
        // keeps the signs in order.
        if (_stretches.Count > 0 && _stretches[^1].Texture == region.Texture)
            _stretches[^1] = (region.Texture, _vertices.Count);
        else
            _stretches.Add((region.Texture, _vertices.Count));
    }

    private static ReadOnlySpan<int> QuadIndices(int quads)
    {
        // Adds just the quads that are missing. Indices count from the start of a stretch, so one
        // list serves them all; quad 1 has 4, 5, 6 and 4, 6, 7. The span must be used before the
        // next call, as growing may move the list's memory.
        for (int quad = _quadIndices.Count / 6; quad < quads; quad++)
        {
            int first = quad * 4;
            _quadIndices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }

        return CollectionsMarshal.AsSpan(_quadIndices)[..(quads * 6)];
    }

    /// <summary>
    /// Position and size are in the box's units and the colour is without the tint, so a sign
    /// outlasts changes of matrix and tint.
    /// </summary>
    [StructLayout(LayoutKind.Auto)]
    private readonly record struct PlacedSign(
        FontFace Face, ushort Glyph, Vector2 Position, float Size, Colour Colour, bool IsItalic);
}
