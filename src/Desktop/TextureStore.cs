using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Ironwake.Engine.Drawing;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>
/// The graphics card's copies of the game's textures: made when first drawn, renewed when the pixels have changed,
/// released some time after the game has let go of its own.
/// </summary>
internal sealed unsafe class TextureStore
{
    private readonly ConditionalWeakTable<Texture, Copy> _copies = [];
    private readonly ConcurrentQueue<uint> _orphans = new();

    /// <summary>The number of the up-to-date copy.</summary>
    public uint Find(Texture texture)
    {
        if (!_copies.TryGetValue(texture, out Copy? copy))
        {
            copy = new Copy(Upload(texture), _orphans) { Version = texture.Version };
            _copies.Add(texture, copy);
        }
        else if (copy.Version != texture.Version)
        {
            Renew(texture, copy.Id);
            copy.Version = texture.Version;
        }

        return copy.Id;
    }

    public void ReleaseOrphans()
    {
        while (_orphans.TryDequeue(out uint id))
            Rlgl.UnloadTexture(id);
    }

    private static uint Upload(Texture texture)
    {
        texture.TakeChangedRows();
        fixed (byte* pixels = texture.Pixels)
        {
            uint id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
            return id;
        }
    }

    private static void Renew(Texture texture, uint id)
    {
        (int first, int count) = texture.TakeChangedRows();
        if (count == 0)
            return;
        fixed (byte* pixels = texture.Pixels)
        {
            byte* rows = pixels + (long)first * texture.Width * 4;
            Rlgl.UpdateTexture(id, 0, first, texture.Width, count, PixelFormat.UncompressedR8G8B8A8, rows);
        }
    }

    /// <summary>Lives as long as its texture. The collector's thread can't release it, so it leaves its number behind.</summary>
    private sealed class Copy(uint id, ConcurrentQueue<uint> orphans)
    {
        public uint Id => id;

        public int Version { get; set; }

        ~Copy() => orphans.Enqueue(id);
    }
}
