using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Raylib_cs;
using BlendMode = Ironwake.Engine.Drawing.BlendMode;

namespace Ironwake.Desktop;

/// <summary>
/// Draws the engine's lists. All corners of a frame go to the graphics card in one piece, already in its own
/// coordinates, so that batches which differ only in where they stand, or in how they blend, become one call.
/// </summary>
internal sealed unsafe class DrawListPlayer : IDisposable
{
    // While the card still reads one buffer, the next frames are written to the others.
    private const int BufferCount = 3;

    private const string VertexCode =
        """
        #version 330
        in vec2 vertexPosition;
        in vec2 vertexTexCoord;
        in vec4 vertexColor;
        out vec2 texturePosition;
        out vec4 tint;
        void main()
        {
            texturePosition = vertexTexCoord;
            tint = vertexColor;
            gl_Position = vec4(vertexPosition, 0.0, 1.0);
        }
        """;

    private const string PictureCode =
        """
        #version 330
        in vec2 texturePosition;
        in vec4 tint;
        out vec4 colour;
        uniform sampler2D picture;
        void main()
        {
            colour = texture(picture, texturePosition) * tint;
        }
        """;

    // A mask marks whole pixels: those that its picture covers by more than half.
    private const string MarkCode =
        """
        #version 330
        in vec2 texturePosition;
        in vec4 tint;
        out vec4 colour;
        uniform sampler2D picture;
        void main()
        {
            colour = texture(picture, texturePosition) * tint;
            if (colour.a < 0.5)
                discard;
        }
        """;

    private readonly TextureStore _textures = new();
    private readonly Stencil _stencil = new();
    private readonly uint _pictureShader = LoadShader(PictureCode);
    private readonly uint _markShader = LoadShader(MarkCode);
    private readonly CornerBuffer[] _buffers = new CornerBuffer[BufferCount];
    private Vertex[] _corners = new Vertex[32 * 1024];
    private Call[] _calls = new Call[256];
    private int _cornerCount;
    private int _callCount;
    private int _nextBuffer;
    private Vector2 _screen;

    // Only where there is no stencil: the rectangle around the marks.
    private Rect _marked;
    private bool _areMarksUsed;

    public DrawListPlayer()
    {
        for (int i = 0; i < BufferCount; i++)
            _buffers[i] = new CornerBuffer(_pictureShader);
    }

    /// <summary>Draws the list to the window, which has the given size in pixels.</summary>
    public void Play(DrawList list, Vector2 screen)
    {
        _screen = screen;
        _textures.ReleaseOrphans();
        Prepare(list);

        CornerBuffer buffer = _buffers[_nextBuffer];
        _nextBuffer = (_nextBuffer + 1) % BufferCount;
        buffer.Fill(_corners.AsSpan(0, _cornerCount));

        BeginFrame(list.Background);
        buffer.Enable();
        Rlgl.EnableShader(_pictureShader);
        Call before = default;
        foreach (ref readonly Call call in _calls.AsSpan(0, _callCount))
        {
            Draw(call, before);
            before = call;
        }

        EndFrame();
    }

    public void Dispose()
    {
        foreach (CornerBuffer buffer in _buffers)
            buffer.Release();
        Rlgl.UnloadShaderProgram(_pictureShader);
        Rlgl.UnloadShaderProgram(_markShader);
    }

    private static uint LoadShader(string fragmentCode)
    {
        using Utf8Buffer vertex = VertexCode.ToUtf8Buffer();
        using Utf8Buffer fragment = fragmentCode.ToUtf8Buffer();
        return Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer());
    }

    /// <summary>Turns the list's batches into as few calls as their textures, limits and masks allow.</summary>
    private void Prepare(DrawList list)
    {
        _cornerCount = 0;
        _callCount = 0;
        _marked = default;
        _areMarksUsed = true;
        if (_corners.Length < list.Indices.Length)
            Array.Resize(ref _corners, Math.Max(list.Indices.Length, _corners.Length * 2));

        foreach (ref readonly DrawBatch batch in list.Batches)
        {
            Rect clip = batch.Clip;
            MaskUse mask = batch.Mask;
            if (!_stencil.IsAvailable && !TryClipToMask(list, batch, ref clip, ref mask))
                continue;

            uint texture = _textures.Find(batch.Texture);
            int first = _cornerCount;
            AddCorners(list, batch);
            AddCall(new Call(texture, clip, mask, first, _cornerCount - first));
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

    /// <summary>Stands in for the stencil: masked things are cut off at the upright rectangle around the marks.</summary>
    private bool TryClipToMask(DrawList list, in DrawBatch batch, ref Rect clip, ref MaskUse mask)
    {
        mask = MaskUse.None;
        switch (batch.Mask)
        {
            case MaskUse.Mark:
                Rect bounds = BoundsOf(list, batch);
                _marked = _areMarksUsed ? bounds : _marked.Union(bounds);
                _areMarksUsed = false;
                return false;
            case MaskUse.Inside:
                _areMarksUsed = true;
                clip = clip.Intersect(_marked);
                return clip is { Width: > 0, Height: > 0 };
            default:
                _areMarksUsed |= batch.Mask == MaskUse.Outside;
                return true;
        }
    }

    private static Rect BoundsOf(DrawList list, in DrawBatch batch)
    {
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        foreach (int index in list.Indices.Slice(batch.FirstIndex, batch.IndexCount))
        {
            Vector2 point = Vector2.Transform(list.Vertices[index].Position, batch.ToScreen);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        return Rect.FromCorners(min, max);
    }

    private void BeginFrame(Colour background)
    {
        Rlgl.Viewport(0, 0, (int)_screen.X, (int)_screen.Y);
        Rlgl.DisableScissorTest();
        uint packed = background.ToPremultiplied();
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableScissorTest();
        if (_stencil.IsAvailable)
            _stencil.BeginFrame();

        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.AlphaPremultiply);
        Rlgl.ActiveTextureSlot(0);
    }

    private void Draw(in Call call, in Call before)
    {
        // Setting again what is set already would cost as much as drawing.
        if (call.Mask != before.Mask)
        {
            if (_stencil.IsAvailable)
                _stencil.Use(call.Mask);
            Rlgl.EnableShader(call.Mask == MaskUse.Mark ? _markShader : _pictureShader);
        }

        if (call.Texture != before.Texture)
            Rlgl.EnableTexture(call.Texture);
        if (call.Clip != before.Clip)
            SetScissor(call.Clip);
        Rlgl.DrawVertexArray(call.First, call.Count);
    }

    private static void SetScissor(Rect clip)
    {
        int left = (int)MathF.Round(clip.X);
        int bottom = (int)MathF.Round(clip.Y);
        Rlgl.Scissor(left, bottom, (int)MathF.Round(clip.Max.X) - left, (int)MathF.Round(clip.Max.Y) - bottom);
    }

    private void EndFrame()
    {
        if (_stencil.IsAvailable)
            _stencil.Use(MaskUse.None);
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

    private readonly record struct Call(uint Texture, Rect Clip, MaskUse Mask, int First, int Count);

    /// <summary>Memory on the graphics card for the corners of one frame.</summary>
    private sealed class CornerBuffer(uint shader)
    {
        private readonly uint _layout = Rlgl.LoadVertexArray();
        private uint _memory;
        private int _capacity;

        public void Fill(ReadOnlySpan<Vertex> corners)
        {
            if (corners.Length > _capacity || _memory == 0)
                Allocate(Math.Max(corners.Length, Math.Max(_capacity * 2, 16 * 1024)));
            fixed (Vertex* data = corners)
                Rlgl.UpdateVertexBuffer(_memory, data, corners.Length * sizeof(Vertex), 0);
        }

        public void Enable() => Rlgl.EnableVertexArray(_layout);

        public void Release()
        {
            Rlgl.UnloadVertexArray(_layout);
            Rlgl.UnloadVertexBuffer(_memory);
        }

        private void Allocate(int capacity)
        {
            if (_memory != 0)
                Rlgl.UnloadVertexBuffer(_memory);
            _capacity = capacity;
            Rlgl.EnableVertexArray(_layout);
            _memory = Rlgl.LoadVertexBuffer(null, capacity * sizeof(Vertex), true);
            Describe("vertexPosition", 2, Rlgl.FLOAT, false, 0);
            Describe("vertexTexCoord", 2, Rlgl.FLOAT, false, sizeof(Vector2));
            Describe("vertexColor", 4, Rlgl.UNSIGNED_BYTE, true, 2 * sizeof(Vector2));
            Rlgl.DisableVertexArray();
        }

        private void Describe(string name, int parts, int type, bool isShare, int offset)
        {
            using Utf8Buffer text = name.ToUtf8Buffer();
            int location = Rlgl.GetLocationAttrib(shader, text.AsPointer());
            if (location < 0)
                return;
            Rlgl.SetVertexAttribute((uint)location, parts, type, isShare, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute((uint)location);
        }
    }
}
