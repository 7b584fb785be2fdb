using Silk.NET.OpenGL;
using Texture = Ironwake.Engine.Drawing.Texture;

namespace Ironwake.Desktop;

/// <summary>
/// The graphics card's copies of the game's textures: made when first drawn, renewed when the pixels have changed,
/// released when they haven't been drawn for a while.
/// </summary>
internal sealed class TextureStore(GL gl)
{
    private const int FramesKept = 30;
    private const int BytesInPixel = 4;
    private const TextureTarget Target = TextureTarget.Texture2D;

    private readonly Dictionary<Texture, Copy> _copies = [];
    private long _frame;

    /// <summary>The number of the up-to-date copy.</summary>
    public uint Find(Texture texture)
    {
        if (!_copies.TryGetValue(texture, out Copy? copy))
            _copies.Add(texture, copy = new Copy(Upload(texture)));
        else if (copy.Version != texture.Version)
            Renew(texture, copy.Id);

        copy.Version = texture.Version;
        copy.LastDrawn = _frame;
        return copy.Id;
    }

    public void BeginFrame()
    {
        foreach ((Texture texture, Copy copy) in _copies)
        {
            if (_frame - copy.LastDrawn < FramesKept && !texture.IsReleased)
                continue;
            gl.DeleteTexture(copy.Id);
            _copies.Remove(texture);
        }

        _frame++;
    }

    private uint Upload(Texture texture)
    {
        texture.TakeChangedRows();
        uint id = gl.GenTexture();
        gl.BindTexture(Target, id);
        gl.TexImage2D<byte>(
            Target, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels);
        gl.TexParameter(Target, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(Target, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(Target, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(Target, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return id;
    }

    private void Renew(Texture texture, uint id)
    {
        (int first, int count) = texture.TakeChangedRows();
        if (count == 0)
            return;
        gl.BindTexture(Target, id);
        gl.TexSubImage2D<byte>(
            Target, 0, 0, first, (uint)texture.Width, (uint)count,
            PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels[(first * texture.Width * BytesInPixel)..]);
    }

    private sealed class Copy(uint id)
    {
        public uint Id => id;

        public int Version { get; set; }

        public long LastDrawn { get; set; }
    }
}
