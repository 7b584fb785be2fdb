using System.Numerics;
using Ironwake.Engine.Drawing;
using Silk.NET.OpenGL;

namespace Ironwake.Desktop;

/// <summary>Memory on the graphics card for the corners of one frame.</summary>
internal sealed unsafe class CornerBuffer
{
    private readonly GL _gl;
    private readonly uint _layout;
    private readonly uint _memory;
    private int _capacity;

    public CornerBuffer(GL gl)
    {
        _gl = gl;
        _layout = gl.GenVertexArray();
        _memory = gl.GenBuffer();
        Use();
        Describe(location: 0, parts: 2, VertexAttribPointerType.Float, offset: 0);
        Describe(location: 1, parts: 2, VertexAttribPointerType.Float, offset: sizeof(Vector2));
        Describe(location: 2, parts: 4, VertexAttribPointerType.UnsignedByte, offset: 2 * sizeof(Vector2));
    }

    public void FillAndUse(ReadOnlySpan<Vertex> corners)
    {
        Use();
        if (corners.Length > _capacity)
        {
            _capacity = corners.Length * 2;
            _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(_capacity * sizeof(Vertex)), null, BufferUsageARB.DynamicDraw);
        }

        if (!corners.IsEmpty)
            _gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, corners);
    }

    private void Use()
    {
        _gl.BindVertexArray(_layout);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _memory);
    }

    private void Describe(uint location, int parts, VertexAttribPointerType type, int offset)
    {
        bool isShare = type == VertexAttribPointerType.UnsignedByte;
        _gl.VertexAttribPointer(location, parts, type, isShare, (uint)sizeof(Vertex), (void*)offset);
        _gl.EnableVertexAttribArray(location);
    }
}
