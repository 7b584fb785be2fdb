namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>What is known of pictures in the shared atlas, by key. It forgets them when the atlas has begun anew.</summary>
internal sealed class AtlasCache<TKey, TValue> where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> _values = [];
    private int _generation;

    public bool TryGet(TKey key, out TValue? value)
    {
        ForgetLost();
        return _values.TryGetValue(key, out value);
    }

    /// <summary>Keeps a value that was made from a picture just added to the atlas.</summary>
    public TValue Keep(TKey key, TValue value)
    {
        ForgetLost();
        _values[key] = value;
        return value;
    }

    private void ForgetLost()
    {
        if (_generation == TextureAtlas.Shared.Generation)
            return;
        _generation = TextureAtlas.Shared.Generation;
        _values.Clear();
    }
}
