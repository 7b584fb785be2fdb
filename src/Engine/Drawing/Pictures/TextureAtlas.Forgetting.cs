namespace Ironwake.Engine.Drawing.Pictures;

/// <content>
/// How pictures that are no longer drawn go. When the pages have become too many, all retire: what is drawn in the next
/// moments moves to new ones, and the rest goes with them. Large pictures go singly, the longest unseen first.
/// </content>
internal sealed partial class TextureAtlas
{
    /// <summary>How long retired pages stay, so that all phases of an animation can move.</summary>
    private const int FramesToMove = 30;

    private const int PagesAlwaysAllowed = 3;

    /// <summary>What is out of sight is worth this much memory, as the view may soon return to it.</summary>
    private const long MostUnseenBytes = 40 * 1024 * 1024;

    private readonly List<Page> _retired = [];
    private long _frame;
    private long _retiredAt;
    private int _mostPages = PagesAlwaysAllowed;
    private bool _keepsOnlyNextFrame;

    /// <summary>The memory of all pictures.</summary>
    public long Bytes =>
        _pages.Concat(_retired).Select(page => page.Texture).Concat(_large).Sum(texture => (long)texture.Pixels.Length);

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
}
