namespace Stage;

/// <summary>A compiled shader for materials, and the locations of its values on the graphics card.</summary>
internal sealed class MaterialProgram
{
    public const int FrameBlock = 0;

    // The numbers of texture units on the graphics card. All shaders use the same unit for the same purpose.
    public const int MainUnit = 0;
    public const int BumpsUnit = 1;
    public const int CubeUnit = 2;
    public const int ShadowUnit = 3;

    private readonly int _material;
    private readonly int _joints;

    public MaterialProgram(GpuProgram program)
    {
        Program = program;
        program.SetBlock("Frame", FrameBlock);
        program.SetSampler("uMain", MainUnit);
        program.SetSampler("uBumps", BumpsUnit);
        program.SetSampler("uCube", CubeUnit);
        program.SetSampler("uShadow", ShadowUnit);
        _material = program.Find("uMaterial");
        _joints = program.Find("uJoints");
    }

    public GpuProgram Program { get; }

    public void SetMaterial(ReadOnlySpan<Vector4> values) => Program.Set(_material, values);

    public void SetJoints(ReadOnlySpan<Vector4> rows) => Program.Set(_joints, rows);
}
