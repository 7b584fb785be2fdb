namespace Ironwake.Engine.Drawing;

/// <summary>
/// The running renderers that aren't blank, in drawing order. From one frame to the next almost nothing changes its
/// place, so the list is kept and only mended.
/// </summary>
/// <param name="isDrawn">If not, it only counts them.</param>
internal sealed class RendererList(bool isDrawn)
{
    // Moves for each renderer that insertion may take before sorting anew is cheaper.
    private const int MovesWorthInserting = 8;

    private Entry[] _entries = new Entry[256];
    private Entry[] _newcomers = [];
    private int _count;
    private int _sortedCount;
    private int _lastSerial;

    /// <summary>How many run, blank ones too.</summary>
    public int Count { get; private set; }

    public void Add(Renderer renderer)
    {
        Count++;
        if (renderer.Serial == 0)
            renderer.Serial = ++_lastSerial;
        if (!renderer.IsBlank)
            List(renderer);
    }

    /// <summary>Gives a running renderer an entry, unless it still has one.</summary>
    public void List(Renderer renderer)
    {
        if (renderer.IsListed || !isDrawn)
            return;

        renderer.IsListed = true;
        if (_count == _entries.Length)
            MakeRoom();
        _entries[_count++].Renderer = renderer;
    }

    /// <summary>One that left keeps its entry until the next tidying, in case it comes back at once.</summary>
    public void Remove() => Count--;

    /// <summary>Brings the renderers into order. What is equal stays in the order in which it first ran.</summary>
    public ReadOnlySpan<Entry> Sort()
    {
        Tidy();
        Span<Entry> entries = _entries.AsSpan(0, _count);
        if (!TryInsertionSort(entries[.._sortedCount]))
            entries[.._sortedCount].Sort();
        MergeNewcomers(entries);
        _sortedCount = _count;
        return entries;
    }

    // From the back, so that each entry moves once at most.
    private void MergeNewcomers(Span<Entry> entries)
    {
        if (_newcomers.Length < _entries.Length)
            _newcomers = new Entry[_entries.Length];
        Span<Entry> newcomers = _newcomers.AsSpan(0, _count - _sortedCount);
        entries[_sortedCount..].CopyTo(newcomers);
        newcomers.Sort();

        int end = _sortedCount;
        for (int i = newcomers.Length - 1; i >= 0; i--)
        {
            int place = end;
            while (place > 0 && newcomers[i].CompareTo(entries[place - 1]) < 0)
                place--;
            entries[place..end].CopyTo(entries[(place + i + 1)..]);
            entries[place + i] = newcomers[i];
            end = place;
        }

        newcomers.Clear();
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

    // In tests that draw no frame nothing sorts, so this is also where the list lets go of those that left.
    private void MakeRoom()
    {
        Tidy();
        if (_count > _entries.Length / 2)
            Array.Resize(ref _entries, _entries.Length * 2);
    }

    /// <summary>Drops those that left or are blank, and reads what orders the others.</summary>
    private void Tidy()
    {
        int next = 0;
        int sortedCount = 0;
        for (int i = 0; i < _count; i++)
        {
            ref Entry entry = ref _entries[i];
            if (!entry.Renderer.IsRunning || entry.Renderer.IsBlank)
            {
                entry.Renderer.IsListed = false;
                continue;
            }

            entry.ReadKey();
            if (next != i)
                _entries[next] = entry;
            next++;
            if (i < _sortedCount)
                sortedCount = next;
        }

        Array.Clear(_entries, next, _count - next);
        _count = next;
        _sortedCount = sortedCount;
    }

    /// <summary>A renderer with the values that order it, read once a frame.</summary>
    public struct Entry : IComparable<Entry>
    {
        public Renderer Renderer;
        private long _order;
        private float _z;
        private int _serial;

        public void ReadKey()
        {
            _order = ((long)Renderer.SortingLayer << 32) + Renderer.SortingOrder;
            _z = Renderer.Transform.Position.Z;
            _serial = Renderer.Serial;
        }

        public readonly int CompareTo(Entry other)
        {
            if (_order != other._order)
                return _order < other._order ? -1 : 1;
            if (_z != other._z)
                return _z > other._z ? -1 : 1;
            return _serial.CompareTo(other._serial);
        }
    }
}
