namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// Large textures that many small pictures share, so that they are drawn in one batch. Pictures lie in shelves of
/// about their height. Any of them may go between two frames: whoever keeps a region compares <see cref="Generation"/>
/// or asks its texture, and adds or moves its picture again.
/// </summary>
/// <remarks>
/// When the pages have become too many, all retire: what is drawn in the next moments moves to new ones, and the rest goes
/// with them. Large pictures go singly, the longest unseen first.
/// </remarks>
internal sealed class TextureAtlas
{
    /// <summary>The pages for sprites, panels and glyphs.</summary>
    public static readonly TextureAtlas Shared = new();

    /// <summary>The longest side of a picture that is packed; larger ones get a texture of their own.</summary>
    public const int LargestSide = 1024;

    private const int PageSize = 2048;

    // Rows and columns around each picture that repeat its edge, so that filtering never mixes in a neighbour.
    private const int Border = 2;

    /// <summary>How long retired pages stay, so that all phases of an animation can move.</summary>
    private const int FramesToMove = 30;

    private const int PagesAlwaysAllowed = 3;

    /// <summary>What is out of sight is worth this much memory, as the view may soon return to it.</summary>
    private const long MostUnseenBytes = 40 * 1024 * 1024;

    private readonly List<Page> _pages = [];
    private readonly List<Texture> _large = [];
    private readonly List<Page> _retired = [];
    private long _frame;
    private long _retiredAt;
    private int _mostPages = PagesAlwaysAllowed;
    private bool _keepsOnlyNextFrame;

    public int Generation { get; private set; }

    /// <summary>The memory of all pictures.</summary>
    public long Bytes =>
        _pages.Concat(_retired).Select(page => page.Texture).Concat(_large).Sum(texture => (long)texture.Pixels.Length);

    /// <summary>Takes the image over.</summary>
    public TextureRegion Add(PixelImage image)
    {
        if (image.Width > LargestSide || image.Height > LargestSide)
        {
            Texture own = new(image) { LastDrawn = _frame };
            _large.Add(own);
            return new TextureRegion(own);
        }

        using (image)
            return Pack(image);
    }

    /// <summary>Gives a picture on a retired page a place on the present ones.</summary>
    public TextureRegion Move(TextureRegion old)
    {
        (int left, int top) = ((int)(old.Left * PageSize), (int)(old.Top * PageSize));
        PixelImage image = new((int)(old.Right * PageSize) - left, (int)(old.Bottom * PageSize) - top);
        int rowBytes = image.Width * 4;
        for (int y = 0; y < image.Height; y++)
            old.Texture.Pixels.Slice(((top + y) * PageSize + left) * 4, rowBytes).CopyTo(image.Pixels[(y * rowBytes)..]);
        return Add(image);
    }

    /// <summary>For a change of scene: all that the next frame doesn't show goes at its end.</summary>
    public void KeepOnlyNextFrame()
    {
        RetirePages();
        _keepsOnlyNextFrame = true;
    }

    /// <summary>Learns what a finished list shows. Nothing of that goes before the next one is finished.</summary>
    public void EndFrame(DrawList list)
    {
        foreach (ref readonly DrawBatch batch in list.Batches)
            batch.Texture.LastDrawn = _frame;

        ReleaseLargeUnseen();
        if (_retired.Count == 0 && _pages.Count > _mostPages)
            RetirePages();
        else if (_retired.Count > 0 && (_keepsOnlyNextFrame || _frame - _retiredAt >= FramesToMove))
            ReleaseRetiredPages();
        _keepsOnlyNextFrame = false;
        _frame++;
    }

    private TextureRegion Pack(PixelImage image)
    {
        int width = image.Width + 2 * Border;
        int height = image.Height + 2 * Border;
        foreach (Page page in _pages)
        {
            if (page.TryPlace(width, height, out int x, out int y))
                return Copy(image, page.Texture, x + Border, y + Border);
        }

        Page next = new();
        _pages.Add(next);
        next.TryPlace(width, height, out int left, out int top);
        return Copy(image, next.Texture, left + Border, top + Border);
    }

    private static TextureRegion Copy(PixelImage image, Texture page, int left, int top)
    {
        int rowBytes = image.Width * 4;
        for (int y = -Border; y < image.Height + Border; y++)
        {
            ReadOnlySpan<byte> source = image.Pixels.Slice(Math.Clamp(y, 0, image.Height - 1) * rowBytes, rowBytes);
            Span<byte> target = page.Pixels.Slice(
                ((top + y) * PageSize + left - Border) * 4, rowBytes + 2 * Border * 4);
            source.CopyTo(target[(Border * 4)..]);
            for (int x = 0; x < Border; x++)
            {
                source[..4].CopyTo(target[(x * 4)..]);
                source[^4..].CopyTo(target[^((x + 1) * 4)..]);
            }
        }

        page.Touch(top - Border, image.Height + 2 * Border);
        const float size = PageSize;
        return new TextureRegion(
            page, left / size, top / size, (left + image.Width) / size, (top + image.Height) / size);
    }

    private void RetirePages()
    {
        _retired.AddRange(_pages);
        _retired.ForEach(static page => page.Texture.Retire());
        _pages.Clear();
        _retiredAt = _frame;
        Generation++;
    }

    private void ReleaseRetiredPages()
    {
        _retired.ForEach(static page => page.Texture.Release());
        _retired.Clear();

        // A large screen needs many pages at once; they must not be moved over and over.
        _mostPages = Math.Max(PagesAlwaysAllowed, _pages.Count + _pages.Count / 2 + 1);
    }

    private void ReleaseLargeUnseen()
    {
        while (FindLargeToRelease() is { } texture)
        {
            _large.Remove(texture);
            texture.Release();
        }
    }

    private Texture? FindLargeToRelease()
    {
        long unseenBytes = 0;
        Texture? oldest = null;
        foreach (Texture texture in _large)
        {
            if (texture.LastDrawn == _frame)
                continue;
            unseenBytes += texture.Pixels.Length;
            if (oldest is null || texture.LastDrawn < oldest.LastDrawn)
                oldest = texture;
        }

        return _keepsOnlyNextFrame || unseenBytes > MostUnseenBytes ? oldest : null;
    }

    private struct Shelf
    {
        public int Top;
        public int Height;
        public int UsedWidth;
    }

    private sealed class Page
    {
        private readonly List<Shelf> _shelves = [];
        private int _usedHeight;

        // To clear it would take longer than a frame. What lies between the pictures is never shown.
        public Texture Texture { get; } = new(new PixelImage(PageSize, PageSize, isClear: false));

        public bool TryPlace(int width, int height, out int x, out int y)
        {
            for (int i = 0; i < _shelves.Count; i++)
            {
                Shelf shelf = _shelves[i];
                bool isSuited = height <= shelf.Height && shelf.Height <= RoundUp(height) * 5 / 4;
                if (!isSuited || shelf.UsedWidth + width > PageSize)
                    continue;

                (x, y) = (shelf.UsedWidth, shelf.Top);
                shelf.UsedWidth += width;
                _shelves[i] = shelf;
                return true;
            }

            (x, y) = (0, _usedHeight);
            int room = Math.Min(RoundUp(height), PageSize - _usedHeight);
            if (room < height)
                return false;

            _shelves.Add(new Shelf { Top = _usedHeight, Height = room, UsedWidth = width });
            _usedHeight += room;
            return true;
        }

        private static int RoundUp(int height) => (height + 7) & ~7;
    }
}
