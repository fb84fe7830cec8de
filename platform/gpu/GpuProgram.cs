using System.Diagnostics;
using System.Text;
using Silk.NET.OpenGL;

namespace Stage;

/// <summary>A compiled shader on the graphics card. To set one of its values, use the location that <see cref="Find"/> returns.</summary>
internal sealed class GpuProgram : IDisposable
{
    private readonly int _life = Gpu.Life;

    /// <summary>Total time that compiling shaders has taken.</summary>
    public static TimeSpan CompileTime { get; private set; }

    /// <param name="defines">Words that are defined in the source of the shader, where #ifdef tests them.</param>
    public GpuProgram(string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        var start = Stopwatch.GetTimestamp();
        var head = new StringBuilder("#version 330 core\n");
        foreach (var define in defines)
            head.Append("#define ").Append(define).Append(" 1\n");
        var gl = Gpu.Gl;
        Handle = gl.CreateProgram();
        var a = Compile(gl, ShaderType.VertexShader, head + vertex);
        var b = Compile(gl, ShaderType.FragmentShader, head + fragment);
        gl.AttachShader(Handle, a);
        gl.AttachShader(Handle, b);
        gl.LinkProgram(Handle);
        if (gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"A shader does not link: {gl.GetProgramInfoLog(Handle)}");
        gl.DeleteShader(a);
        gl.DeleteShader(b);
        CompileTime += Stopwatch.GetElapsedTime(start);
    }

    private static uint Compile(GL gl, ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"A shader does not compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    public uint Handle { get; }

    public void Use() => Gpu.UseProgram(Handle);

    public int Find(string name) => Gpu.Gl.GetUniformLocation(Handle, name);

    /// <summary>Tells the shader which texture unit holds the texture with this name. One call per program is enough.</summary>
    public void SetSampler(string name, int unit)
    {
        Use();
        Gpu.Gl.Uniform1(Find(name), unit);
    }

    /// <summary>Tells the shader which buffer holds the block of values with this name. One call per program is enough.</summary>
    public void SetBlock(string name, uint place)
    {
        var index = Gpu.Gl.GetUniformBlockIndex(Handle, name);
        if (index != uint.MaxValue)
            Gpu.Gl.UniformBlockBinding(Handle, index, place);
    }

    public void Set(int place, Vector2 value) => Gpu.Gl.Uniform2(place, value.X, value.Y);

    public void Set(int place, Vector4 value) => Gpu.Gl.Uniform4(place, value.X, value.Y, value.Z, value.W);

    public unsafe void Set(int place, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* start = values)
            Gpu.Gl.Uniform4(place, (uint)values.Length, (float*)start);
    }

    public void Dispose()
    {
        if (Gpu.IsReady && _life == Gpu.Life)
            Gpu.Gl.DeleteProgram(Handle);
    }
}
