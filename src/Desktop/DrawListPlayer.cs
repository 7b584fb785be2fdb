using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Silk.NET.OpenGL;

namespace Ironwake.Desktop;

/// <summary>
/// Draws the engine's lists. All corners of a frame go to the graphics card in one piece, already in its own
/// coordinates, so that batches which differ only in where they stand, or in how they blend, become one call. What it
/// makes on the card goes with the window.
/// </summary>
internal sealed class DrawListPlayer
{
    // While the card still reads one buffer, the next frames are written to the others.
    private const int BufferCount = 3;

    private readonly GL _gl;
    private readonly TextureStore _textures;
    private readonly Stencil _stencil;
    private readonly Shaders _shaders;
    private readonly CornerBuffer[] _buffers = new CornerBuffer[BufferCount];
    private Vertex[] _corners = new Vertex[32 * 1024];
    private Call[] _calls = new Call[256];
    private int _cornerCount;
    private int _callCount;
    private int _nextBuffer;
    private Vector2 _screen;

    public DrawListPlayer(GL gl)
    {
        _gl = gl;
        _textures = new TextureStore(gl);
        _stencil = new Stencil(gl);
        _shaders = new Shaders(gl);
        for (int i = 0; i < BufferCount; i++)
            _buffers[i] = new CornerBuffer(gl);

        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Draws the list to the window, which has the given size in pixels.</summary>
    public void Play(DrawList list, Vector2 screen)
    {
        _screen = screen;
        _textures.BeginFrame();
        Prepare(list);

        _buffers[_nextBuffer].FillAndUse(_corners.AsSpan(0, _cornerCount));
        _nextBuffer = (_nextBuffer + 1) % BufferCount;

        BeginFrame();
        Call before = default;
        foreach (ref readonly Call call in _calls.AsSpan(0, _callCount))
        {
            Draw(call, before);
            before = call;
        }

        _stencil.Use(MaskUse.None);
    }

    /// <summary>Turns the list's batches into as few calls as their textures, limits and masks allow.</summary>
    private void Prepare(DrawList list)
    {
        _cornerCount = 0;
        _callCount = 0;
        if (_corners.Length < list.Indices.Length)
            Array.Resize(ref _corners, Math.Max(list.Indices.Length, _corners.Length * 2));

        foreach (ref readonly DrawBatch batch in list.Batches)
        {
            uint texture = _textures.Find(batch.Texture);
            int first = _cornerCount;
            AddCorners(list, batch);
            AddCall(new Call(texture, batch.Clip, batch.Mask, first, _cornerCount - first));
        }
    }

    private void AddCorners(DrawList list, in DrawBatch batch)
    {
        ReadOnlySpan<Vertex> vertices = list.Vertices;
        Matrix3x2 toCard = batch.ToScreen
            * new Matrix3x2(2 / _screen.X, 0, 0, 2 / _screen.Y, -1, -1);

        // A colour that covers nothing of what lies below only adds its light.
        uint kept = batch.Blend == BlendMode.Additive ? 0x00ffffff : 0xffffffff;
        Span<Vertex> corners = _corners.AsSpan(_cornerCount, batch.IndexCount);
        ReadOnlySpan<int> indices = list.Indices.Slice(batch.FirstIndex, batch.IndexCount);
        for (int i = 0; i < indices.Length; i++)
        {
            ref readonly Vertex vertex = ref vertices[indices[i]];
            corners[i] = new Vertex(Vector2.Transform(vertex.Position, toCard), vertex.TexturePosition, vertex.Colour & kept);
        }

        _cornerCount += indices.Length;
    }

    private void AddCall(in Call call)
    {
        if (_callCount > 0)
        {
            ref Call last = ref _calls[_callCount - 1];
            if (last.Texture == call.Texture && last.Mask == call.Mask && last.Clip == call.Clip)
            {
                last = last with { Count = last.Count + call.Count };
                return;
            }
        }

        if (_callCount == _calls.Length)
            Array.Resize(ref _calls, _callCount * 2);
        _calls[_callCount++] = call;
    }

    private void BeginFrame()
    {
        _gl.Viewport(0, 0, (uint)_screen.X, (uint)_screen.Y);
        _gl.Disable(EnableCap.ScissorTest);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        _gl.Enable(EnableCap.ScissorTest);
        _stencil.BeginFrame();
        _gl.UseProgram(_shaders.Picture);
    }

    private void Draw(in Call call, in Call before)
    {
        // Setting again what is set already would cost as much as drawing.
        if (call.Mask != before.Mask)
        {
            _stencil.Use(call.Mask);
            _gl.UseProgram(call.Mask == MaskUse.Mark ? _shaders.Mark : _shaders.Picture);
        }

        if (call.Texture != before.Texture)
            _gl.BindTexture(TextureTarget.Texture2D, call.Texture);
        if (call.Clip != before.Clip)
            SetScissor(call.Clip);
        _gl.DrawArrays(PrimitiveType.Triangles, call.First, (uint)call.Count);
    }

    private void SetScissor(Rect clip)
    {
        Vector2 corner = Vector2.Round(clip.Min);
        Vector2 size = Vector2.Round(clip.Max) - corner;
        _gl.Scissor((int)corner.X, (int)corner.Y, (uint)size.X, (uint)size.Y);
    }

    private readonly record struct Call(uint Texture, Rect Clip, MaskUse Mask, int First, int Count);
}
