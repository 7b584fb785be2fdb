using Ironwake.Engine.Drawing;
using Silk.NET.OpenGL;

namespace Ironwake.Desktop;

/// <summary>The buffer in which masks leave their marks.</summary>
internal sealed class Stencil(GL gl)
{
    private const uint AllBits = 0xff;

    private MaskUse _use;

    // What the buffer holds before its first clearing, and after the picture is shown, is up to the driver.
    private bool _isStale;
    private bool _hasBeenRead;

    /// <summary>Forgets all marks.</summary>
    public void BeginFrame() => _isStale = true;

    /// <summary>Makes what is drawn next leave marks or heed them. A mark after masked drawing begins anew.</summary>
    public void Use(MaskUse use)
    {
        if (use == _use)
            return;

        _use = use;
        bool isSeen = use != MaskUse.Mark;
        gl.ColorMask(isSeen, isSeen, isSeen, isSeen);
        switch (use)
        {
            case MaskUse.None:
                gl.Disable(EnableCap.StencilTest);
                break;
            case MaskUse.Mark:
                _isStale |= _hasBeenRead;
                Test(StencilFunction.Always, mark: 1, StencilOp.Replace);
                break;
            case MaskUse.Inside:
                Test(StencilFunction.Equal, mark: 1, StencilOp.Keep);
                _hasBeenRead = true;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(use), use, null);
        }
    }

    private void Test(StencilFunction function, int mark, StencilOp whenPassed)
    {
        if (_isStale)
            Clear();
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(function, mark, AllBits);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, whenPassed);
    }

    // A clip rectangle would limit the clearing too.
    private void Clear()
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.Clear(ClearBufferMask.StencilBufferBit);
        gl.Enable(EnableCap.ScissorTest);
        _isStale = false;
        _hasBeenRead = false;
    }
}
