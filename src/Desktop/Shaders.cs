using Silk.NET.OpenGL;

namespace Ironwake.Desktop;

/// <summary>The two programs of the graphics card.</summary>
internal sealed class Shaders(GL gl)
{
    // The locations are the order of the members of a vertex.
    private const string VertexCode =
        """
        #version 330 core
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 cornerInTexture;
        layout(location = 2) in vec4 cornerColour;
        out vec2 texturePosition;
        out vec4 tint;
        void main()
        {
            texturePosition = cornerInTexture;
            tint = cornerColour;
            gl_Position = vec4(position, 0.0, 1.0);
        }
        """;

    /// <summary>Draws a tinted picture.</summary>
    public uint Picture { get; } = Link(gl, PixelCode(lastStep: ""));

    /// <summary>A mask marks whole pixels: those that its picture covers by more than half.</summary>
    public uint Mark { get; } = Link(gl, PixelCode(lastStep: "if (colour.a < 0.5) discard;"));

    private static string PixelCode(string lastStep) =>
        $$"""
        #version 330 core
        in vec2 texturePosition;
        in vec4 tint;
        out vec4 colour;
        uniform sampler2D picture;
        void main()
        {
            colour = texture(picture, texturePosition) * tint;
            {{lastStep}}
        }
        """;

    private static uint Link(GL gl, string pixelCode)
    {
        uint program = gl.CreateProgram();
        Attach(gl, program, ShaderType.VertexShader, VertexCode);
        Attach(gl, program, ShaderType.FragmentShader, pixelCode);
        gl.LinkProgram(program);
        return gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0
            ? program
            : throw new NoScreenException(gl.GetProgramInfoLog(program));
    }

    private static void Attach(GL gl, uint program, ShaderType type, string code)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, code);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new NoScreenException(gl.GetShaderInfoLog(shader));
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);
    }
}
