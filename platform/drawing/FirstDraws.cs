namespace Stage;

/// <summary>
/// Draws one invisible thing with each shader that will be needed later, one per frame. Some graphics cards finish compiling a shader only
/// when it is first used, which would make the game stutter, for example in a crash.
/// </summary>
internal static class FirstDraws
{
    private readonly record struct Kind(ShaderKind Shader, ulong Keywords, RenderState State, ProgramFeatures Features);

    private static readonly HashSet<Kind> Known = [];
    private static readonly Queue<RenderWorld.Part> Meshes = new();
    private static readonly Queue<MaterialLook> Quads = new();
    private static RenderWorld.Part? _mesh;

    /// <summary>The material of the invisible rectangle that is drawn in this frame to prepare a shader. Null if there is none.</summary>
    public static MaterialLook? Quad { get; private set; }

    public static RenderWorld.Part? Mesh(bool isSoft) => _mesh is { } mesh && mesh.IsSoft == isSoft ? mesh : null;

    /// <param name="features">Shader features that everything in the current graphics quality uses.</param>
    public static void Add(MeshKind renderer, ProgramFeatures features)
    {
        for (var slot = 0; slot < renderer.Slots.Length; slot++)
        {
            if (renderer.Slots[slot] is not { Gone: false } material)
                continue;
            var look = MaterialLook.Of(material);
            if (renderer.Mesh is { Joints.Length: > 0 } bent)
            {
                if (
                    IsNew(
                        look,
                        look.Keywords,
                        features | ProgramFeatures.Skinned | (GpuCopies.Of(bent).IsFaceted ? ProgramFeatures.Faceted : 0)
                    )
                )
                    Meshes.Enqueue(new RenderWorld.Part(renderer, bent, material, slot));
                continue;
            }
            // Also prepares smooth meshes as if their faces were flat, because they become flat when the object is deformed in a crash.
            foreach (var isFaceted in (ReadOnlySpan<bool>)(IsSmooth(renderer.Mesh) ? [true, false] : [true]))
                if (IsNew(look, look.Keywords, features | (isFaceted ? ProgramFeatures.Faceted : 0)))
                    Meshes.Enqueue(new RenderWorld.Part(renderer, Triangle(isFaceted), material, 0));
        }
    }

    /// <summary>Adds a material for particles, lines or sprites. Its shader is drawn once before it is needed.</summary>
    public static void Add(MaterialLook look, ProgramFeatures features)
    {
        if (IsNew(look, 0, features))
            Quads.Enqueue(look);
    }

    private static bool IsNew(MaterialLook look, ulong keywords, ProgramFeatures features) =>
        Known.Add(new Kind(look.Kind, keywords, look.State, features));

    private static bool IsSmooth(Mesh? mesh) =>
        mesh is not { VertexCount: > 0 } || mesh.GpuCopy is { IsFaceted: false } || mesh.Far?.GpuCopy is { IsFaceted: false };

    private static Mesh Triangle(bool isFaceted) => new("triangle")
    {
        Vertices = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY],
        Normals = isFaceted ? [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ] : [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ],
        Triangles = [0, 1, 2],
    };

    /// <summary>Selects what to draw invisibly in this frame. Returns false if nothing is left to draw.</summary>
    public static bool BeginPicture()
    {
        while (_mesh is null && Meshes.TryDequeue(out var part))
            if (part is { Renderer.Gone: false, Mesh.Gone: false, Material.Gone: false })
                _mesh = part;
        Quad = Quads.TryDequeue(out var look) ? look : null;
        return _mesh is not null || Quad is not null;
    }

    public static void EndPicture()
    {
        _mesh = null;
        Quad = null;
    }

    public static void Reset()
    {
        Known.Clear();
        Meshes.Clear();
        Quads.Clear();
        EndPicture();
    }
}
