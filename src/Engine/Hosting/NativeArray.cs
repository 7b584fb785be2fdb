using System.Runtime.InteropServices;

namespace Ironwake.Engine;

/// <summary>
/// Megabytes of values, zero at first, that are given back the moment they are disposed. The collector's heap would
/// grow to many times their size before it gave them back.
/// </summary>
internal sealed unsafe class NativeArray<T>(int length) : IDisposable where T : unmanaged
{
    private void* _memory = NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));
    private int _length = length;

    ~NativeArray() => NativeMemory.Free(_memory);

    /// <summary>Empty once it is disposed. A span doesn't keep the array alive.</summary>
    public Span<T> Values => new(_memory, _length);

    public void Dispose()
    {
        NativeMemory.Free(_memory);
        _memory = null;
        _length = 0;
        GC.SuppressFinalize(this);
    }
}
