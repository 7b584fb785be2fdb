namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>Pictures in the shared atlas by key. It forgets them when the atlas has begun anew.</summary>
internal sealed class AtlasCache<TKey> where TKey : notnull
{
    private readonly Dictionary<TKey, TextureRegion> _regions = [];
    private int _generation;

    public bool TryGet(TKey key, out TextureRegion region)
    {
        ForgetLost();
        return _regions.TryGetValue(key, out region);
    }

    public TextureRegion Add(TKey key, PixelImage image)
    {
        TextureRegion region = TextureAtlas.Shared.Add(image);
        ForgetLost();
        _regions[key] = region;
        return region;
    }

    private void ForgetLost()
    {
        if (_generation == TextureAtlas.Shared.Generation)
            return;
        _generation = TextureAtlas.Shared.Generation;
        _regions.Clear();
    }
}
