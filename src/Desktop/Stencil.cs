using System.Runtime.InteropServices;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>
/// The buffer in which masks leave their marks. The window library doesn't wrap it, so its few functions come from the
/// system's OpenGL library. Where that or the buffer is missing, <see cref="IsAvailable"/> is false.
/// </summary>
internal sealed unsafe class Stencil
{
    private const uint StencilTest = 0x0B90;
    private const uint StencilBufferBit = 0x0400;
    private const uint StencilIndex = 0x1901;
    private const uint UnsignedByte = 0x1401;
    private const uint Always = 0x0207;
    private const uint Equal = 0x0202;
    private const uint Keep = 0x1E00;
    private const uint Replace = 0x1E01;

    private readonly delegate* unmanaged<uint, void> _enable;
    private readonly delegate* unmanaged<uint, void> _disable;
    private readonly delegate* unmanaged<uint, void> _clear;
    private readonly delegate* unmanaged<int, void> _clearStencil;
    private readonly delegate* unmanaged<uint, int, uint, void> _stencilFunc;
    private readonly delegate* unmanaged<uint, uint, uint, void> _stencilOp;
    private readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> _readPixels;
    private MaskUse _use;
    private bool _isMarked;
    private bool _hasBeenRead;

    public Stencil()
    {
        if (!NativeLibrary.TryLoad(LibraryName, out nint library)
            || !NativeLibrary.TryGetExport(library, "glEnable", out nint enable)
            || !NativeLibrary.TryGetExport(library, "glDisable", out nint disable)
            || !NativeLibrary.TryGetExport(library, "glClear", out nint clear)
            || !NativeLibrary.TryGetExport(library, "glClearStencil", out nint clearStencil)
            || !NativeLibrary.TryGetExport(library, "glStencilFunc", out nint stencilFunc)
            || !NativeLibrary.TryGetExport(library, "glStencilOp", out nint stencilOp)
            || !NativeLibrary.TryGetExport(library, "glReadPixels", out nint readPixels))
        {
            Log.Warning("OpenGL's own library is missing: masks have straight edges.");
            return;
        }

        _enable = (delegate* unmanaged<uint, void>)enable;
        _disable = (delegate* unmanaged<uint, void>)disable;
        _clear = (delegate* unmanaged<uint, void>)clear;
        _clearStencil = (delegate* unmanaged<int, void>)clearStencil;
        _stencilFunc = (delegate* unmanaged<uint, int, uint, void>)stencilFunc;
        _stencilOp = (delegate* unmanaged<uint, uint, uint, void>)stencilOp;
        _readPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)readPixels;
        IsAvailable = HoldsWhatIsWritten();
        if (!IsAvailable)
            Log.Warning("The window has no stencil buffer: masks have straight edges.");
    }

    public bool IsAvailable { get; }

    private static string LibraryName =>
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    /// <summary>Makes what is drawn next leave marks or heed them. A mark after masked drawing begins anew.</summary>
    public void Use(MaskUse use)
    {
        if (use == _use)
            return;

        if (_use == MaskUse.Mark)
            Rlgl.ColorMask(true, true, true, true);
        switch (use)
        {
            case MaskUse.None:
                _disable(StencilTest);
                break;
            case MaskUse.Mark:
                BeginMarks();
                break;
            case MaskUse.Inside:
                Heed(mark: 1);
                break;
            case MaskUse.Outside:
                Heed(mark: 0);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(use), use, null);
        }

        _use = use;
    }

    /// <summary>Forgets all marks, for a new frame.</summary>
    public void BeginFrame()
    {
        if (_isMarked)
            Clear();
    }

    private void BeginMarks()
    {
        _enable(StencilTest);
        if (_hasBeenRead)
            Clear();
        _isMarked = true;
        _stencilFunc(Always, 1, 0xff);
        _stencilOp(Keep, Keep, Replace);
        Rlgl.ColorMask(false, false, false, false);
    }

    private void Heed(int mark)
    {
        _enable(StencilTest);
        _stencilFunc(Equal, mark, 0xff);
        _stencilOp(Keep, Keep, Keep);
        _hasBeenRead = true;
    }

    // A clip rectangle would limit the clearing too.
    private void Clear()
    {
        Rlgl.DisableScissorTest();
        _clear(StencilBufferBit);
        Rlgl.EnableScissorTest();
        _isMarked = false;
        _hasBeenRead = false;
    }

    // Newer contexts no longer say how deep the buffer is, but one that is missing keeps nothing.
    private bool HoldsWhatIsWritten()
    {
        _clearStencil(1);
        _clear(StencilBufferBit);
        byte found = 0;
        _readPixels(0, 0, 1, 1, StencilIndex, UnsignedByte, &found);
        _clearStencil(0);
        _clear(StencilBufferBit);
        return found == 1;
    }
}
