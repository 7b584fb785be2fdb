using System.Numerics;
using System.Runtime.InteropServices;

namespace Ironwake.Engine.Drawing;

public enum BlendMode
{
    Normal,

    /// <summary>Adds light: for flashes, lamps and glow.</summary>
    Additive,
}

/// <summary>What masks do with the pixels of a batch.</summary>
public enum MaskUse
{
    /// <summary>Drawn everywhere.</summary>
    None,

    /// <summary>
    /// Not seen; marks where masked batches may draw. Marks add up until something masked is drawn; the next mark
    /// after that begins anew.
    /// </summary>
    Mark,

    /// <summary>Drawn only where marked.</summary>
    Inside,
}

/// <summary>One corner of a triangle.</summary>
/// <param name="Position">In the coordinates of the pass.</param>
/// <param name="TexturePosition">From 0 to 1, from the texture's upper left corner.</param>
/// <param name="Colour">As <see cref="Drawing.Colour.ToPremultiplied"/> gives it.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector2 Position, Vector2 TexturePosition, uint Colour);

/// <summary>Triangles that are drawn with one state. A list breaks batches only where the state changes.</summary>
public struct DrawBatch
{
    public Texture Texture;
    public BlendMode Blend;
    public MaskUse Mask;

    /// <summary>From the coordinates of the vertices to screen pixels, y up.</summary>
    public Matrix3x2 ToScreen;

    /// <summary>The part of the screen that may be drawn to, in pixels.</summary>
    public Rect Clip;

    public int FirstIndex;
    public int IndexCount;
}

/// <summary>
/// All triangles of one frame in the order in which they are drawn. A window plays it; without one it costs only
/// its making. The memory is used again for the next frame.
/// </summary>
public sealed class DrawList
{
    private readonly Stack<Rect> _clips = new();
    private Vertex[] _vertices = new Vertex[16 * 1024];
    private int[] _indices = new int[24 * 1024];
    private DrawBatch[] _batches = new DrawBatch[256];
    private int _vertexCount;
    private int _indexCount;
    private int _batchCount;
    private Matrix3x2 _toScreen = Matrix3x2.Identity;

    // Limit and coordinates are surely those of the last batch, which spares comparing them for every sprite.
    private bool _isFramingKept;

    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);

    public ReadOnlySpan<DrawBatch> Batches => _batches.AsSpan(0, _batchCount);

    /// <summary>How masks apply to what is added next.</summary>
    public MaskUse Mask { get; set; }

    /// <summary>From the coordinates of the current pass to screen pixels.</summary>
    public Matrix3x2 ToScreen => _toScreen;

    /// <summary>Screen pixels to a unit of the current pass, by which pictures and text choose their density.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>What can be seen of the current pass, in its coordinates; for what fills the view or follows it.</summary>
    public Rect View { get; private set; }

    private bool IsClippedAway => !_isFramingKept && _clips.Peek() is { Width: <= 0 } or { Height: <= 0 };

    /// <summary>Empties the list for a new frame.</summary>
    public void Begin(Vector2 screenSize)
    {
        _vertexCount = 0;
        _indexCount = 0;
        _batchCount = 0;
        _clips.Clear();
        _clips.Push(new Rect(0, 0, screenSize.X, screenSize.Y));
        ResetState();
    }

    /// <summary>Puts everything back that a drawer may have left behind: limits, mask and coordinates.</summary>
    internal void ResetState()
    {
        while (_clips.Count > 1)
            _clips.Pop();
        Mask = MaskUse.None;
        BeginPass(Matrix3x2.Identity, _clips.Peek());
    }

    /// <summary>Sets how the coordinates of what follows turn into screen pixels.</summary>
    public void BeginPass(Matrix3x2 toScreen, Rect view)
    {
        _toScreen = toScreen;
        _isFramingKept = false;
        View = view;
        PixelsPerUnit = new Vector2(toScreen.M11, toScreen.M12).Length();
    }

    /// <summary>Limits drawing to a part of the screen, in pixels, within the limits already set.</summary>
    public void PushClip(Rect pixels)
    {
        _clips.Push(pixels.Intersect(_clips.Peek()));
        _isFramingKept = false;
    }

    public void PopClip()
    {
        _clips.Pop();
        _isFramingKept = false;
    }

    /// <summary>Makes all that was added after so many vertices fainter.</summary>
    internal void Fade(int firstVertex, float opacity)
    {
        const uint EveryOtherByte = 0x00FF00FF;
        uint factor = (uint)(Math.Clamp(opacity, 0, 1) * 256);
        foreach (ref Vertex vertex in _vertices.AsSpan(firstVertex, _vertexCount - firstVertex))
        {
            uint even = (vertex.Colour & EveryOtherByte) * factor >> 8 & EveryOtherByte;
            uint odd = (vertex.Colour >> 8 & EveryOtherByte) * factor & ~EveryOtherByte;
            vertex = vertex with { Colour = even | odd };
        }
    }

    /// <summary>Draws a rectangle of a texture. <paramref name="area"/> is in the coordinates of <paramref name="toPass"/>.</summary>
    public void AddQuad(in TextureRegion region, Rect area, in Matrix3x2 toPass, Colour colour, BlendMode blend = BlendMode.Normal)
    {
        uint packed = colour.ToPremultiplied();
        Span<Vertex> vertices = AddQuads(region.Texture, 1, blend);
        vertices[0] = new Vertex(Vector2.Transform(area.Min, toPass), new Vector2(region.Left, region.Bottom), packed);
        vertices[1] = new Vertex(
            Vector2.Transform(new Vector2(area.X + area.Width, area.Y), toPass), new Vector2(region.Right, region.Bottom), packed);
        vertices[2] = new Vertex(Vector2.Transform(area.Max, toPass), new Vector2(region.Right, region.Top), packed);
        vertices[3] = new Vertex(
            Vector2.Transform(new Vector2(area.X, area.Y + area.Height), toPass), new Vector2(region.Left, region.Top), packed);
    }

    /// <summary>Draws quadrangles whose corners the caller has yet to fill in: four for each, in their order around it.</summary>
    public Span<Vertex> AddQuads(Texture texture, int count, BlendMode blend = BlendMode.Normal)
    {
        Grow(ref _vertices, _vertexCount + count * 4);
        Span<Vertex> vertices = _vertices.AsSpan(_vertexCount, count * 4);
        if (count == 0 || IsClippedAway)
            return vertices;

        Span<int> indices = AddIndices(texture, count * 6, blend);
        for (int i = 0, corner = _vertexCount; i < indices.Length; i += 6, corner += 4)
        {
            Span<int> quad = indices.Slice(i, 6);
            (quad[0], quad[1], quad[2]) = (corner, corner + 1, corner + 2);
            (quad[3], quad[4], quad[5]) = (corner, corner + 2, corner + 3);
        }

        _vertexCount += vertices.Length;
        return vertices;
    }

    /// <summary>Draws triangles; each index counts from the first of the given vertices.</summary>
    public void AddTriangles(
        Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices, BlendMode blend = BlendMode.Normal)
    {
        if (indices.IsEmpty || IsClippedAway)
            return;

        Grow(ref _vertices, _vertexCount + vertices.Length);
        vertices.CopyTo(_vertices.AsSpan(_vertexCount));
        Span<int> added = AddIndices(texture, indices.Length, blend);
        int first = _vertexCount;
        for (int i = 0; i < added.Length; i++)
            added[i] = first + indices[i];
        _vertexCount += vertices.Length;
    }

    private Span<int> AddIndices(Texture texture, int count, BlendMode blend)
    {
        Grow(ref _indices, _indexCount + count);
        Batch(texture, blend).IndexCount += count;
        _indexCount += count;
        return _indices.AsSpan(_indexCount - count, count);
    }

    private ref DrawBatch Batch(Texture texture, BlendMode blend)
    {
        bool isFramingKept = _isFramingKept;
        _isFramingKept = true;
        if (_batchCount > 0)
        {
            ref DrawBatch last = ref _batches[_batchCount - 1];
            if (last.Texture == texture && last.Blend == blend && last.Mask == Mask
                && (isFramingKept || last.Clip == _clips.Peek() && last.ToScreen == _toScreen))
            {
                return ref last;
            }
        }

        Grow(ref _batches, _batchCount + 1);
        ref DrawBatch next = ref _batches[_batchCount++];
        next = new DrawBatch
        {
            Texture = texture,
            Blend = blend,
            Mask = Mask,
            Clip = _clips.Peek(),
            ToScreen = _toScreen,
            FirstIndex = _indexCount,
        };
        return ref next;
    }

    private static void Grow<T>(ref T[] array, int size)
    {
        if (size > array.Length)
            Array.Resize(ref array, Math.Max(size, array.Length * 2));
    }
}
