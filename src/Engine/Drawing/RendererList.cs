namespace Ironwake.Engine.Drawing;

/// <summary>
/// The running renderers in drawing order. From one frame to the next almost nothing changes its place, so the
/// list is kept and only mended.
/// </summary>
internal sealed class RendererList
{
    // Moves for each renderer that insertion may take before sorting anew is cheaper.
    private const int MovesWorthInserting = 8;

    private Entry[] _entries = new Entry[256];
    private int _count;
    private int _leftCount;
    private int _lastSerial;

    public int Count => _count - _leftCount;

    public void Add(Renderer renderer)
    {
        if (renderer.IsListed)
        {
            _leftCount--;
            return;
        }

        renderer.IsListed = true;
        if (renderer.Serial == 0)
            renderer.Serial = ++_lastSerial;
        if (_count == _entries.Length)
            MakeRoom();
        _entries[_count++].Renderer = renderer;
    }

    /// <summary>One that left keeps its entry until the next tidying, in case it comes back at once.</summary>
    public void Remove() => _leftCount++;

    /// <summary>Brings the renderers into order. What is equal stays in the order in which it first ran.</summary>
    public ReadOnlySpan<Entry> Sort()
    {
        if (_leftCount > 0)
            Tidy();

        Span<Entry> entries = _entries.AsSpan(0, _count);
        foreach (ref Entry entry in entries)
            entry.ReadKey();
        if (!TryInsertionSort(entries))
            entries.Sort(static (left, right) => left.CompareTo(right));
        return entries;
    }

    private static bool TryInsertionSort(Span<Entry> entries)
    {
        int movesLeft = MovesWorthInserting * entries.Length;
        for (int i = 1; i < entries.Length; i++)
        {
            if (entries[i].CompareTo(entries[i - 1]) >= 0)
                continue;

            Entry moving = entries[i];
            int to = i;
            for (; to > 0 && moving.CompareTo(entries[to - 1]) < 0; to--)
                entries[to] = entries[to - 1];
            entries[to] = moving;
            movesLeft -= i - to;
            if (movesLeft < 0)
                return false;
        }

        return true;
    }

    // Without a window nothing sorts, so this is also where the list lets go of those that left.
    private void MakeRoom()
    {
        Tidy();
        if (_count > _entries.Length / 2)
            Array.Resize(ref _entries, _entries.Length * 2);
    }

    private void Tidy()
    {
        int next = 0;
        for (int i = 0; i < _count; i++)
        {
            if (_entries[i].Renderer.IsRunning)
                _entries[next++] = _entries[i];
            else
                _entries[i].Renderer.IsListed = false;
        }

        Array.Clear(_entries, next, _count - next);
        _count = next;
        _leftCount = 0;
    }

    /// <summary>A renderer with the values that order it, read once a frame.</summary>
    public struct Entry : IComparable<Entry>
    {
        public Renderer Renderer;
        private long _order;
        private float _z;

        public void ReadKey()
        {
            _order = ((long)Renderer.SortingLayer << 32) + Renderer.SortingOrder;
            _z = Renderer.Transform.Position.Z;
        }

        public readonly int CompareTo(Entry other)
        {
            if (_order != other._order)
                return _order < other._order ? -1 : 1;
            if (_z != other._z)
                return _z > other._z ? -1 : 1;
            return Renderer.Serial.CompareTo(other.Renderer.Serial);
        }
    }
}
