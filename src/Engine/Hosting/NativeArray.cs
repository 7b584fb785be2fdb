using System.Runtime.InteropServices;

namespace Ironwake.Engine;

/// <summary>
/// Megabytes of values that are given back the moment they are disposed. The collector's heap would
/// grow to many times their size before it gave them back.
/// </summary>
/// <param name="isZeroed">Without it they begin as anything, and what is never used costs nothing.</param>
internal sealed unsafe class NativeArray<T>(int length, bool isZeroed = true) : IDisposable where T : unmanaged
{
    private void* _memory =
        isZeroed ? NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T)) : NativeMemory.Alloc((nuint)length, (nuint)sizeof(T));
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
