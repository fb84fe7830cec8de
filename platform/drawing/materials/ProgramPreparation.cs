namespace Stage;

/// <summary>
/// Compiles the shaders for all objects before they first appear. Otherwise, the game would stop for a moment when they do.
/// </summary>
internal static class ProgramPreparation
{
    private static readonly Queue<(ShaderKind Kind, ulong Keywords, ProgramFeatures Features)> Waiting = [];

    /// <summary>Collects the shaders that the loaded scenes and templates need.</summary>
    /// <param name="isShort">Whether to prepare low quality, without shadows and glow.</param>
    public static void Begin(bool isShort)
    {
        Waiting.Clear();
        var features = FeaturesOf(isShort);
        foreach (var material in ContentStore.AllShared<Material>())
            Prepare(material, features | ProgramFeatures.Faceted);
        foreach (var scene in Scenes.WithPersistent)
            foreach (var root in scene.RootList)
                Prepare(root, features);
        foreach (var template in ContentStore.BuiltTemplates)
            Prepare(template, features);
    }

    /// <summary>Compiles one more shader. Must be called once per frame. Returns false when none is left.</summary>
    public static bool GoOn()
    {
        while (Waiting.TryDequeue(out var next))
        {
            if (ProgramStore.Has(next.Kind, next.Keywords, next.Features))
                continue;
            ProgramStore.Get(next.Kind, next.Keywords, next.Features);
            return true;
        }
        return false;
    }

    public static void Reset() => Waiting.Clear();

    /// <summary>Adds the shaders for an object whose scene is not loaded yet.</summary>
    public static void Add(Renderer renderer, bool isShort)
    {
        var features = FeaturesOf(isShort);
        foreach (var material in renderer.Slots)
            Prepare(material, features | ProgramFeatures.Faceted);
        Prepare(renderer, features);
    }

    private static ProgramFeatures FeaturesOf(bool isShort) => isShort ? ProgramFeatures.Short : ProgramFeatures.None;

    private static void Prepare(SceneObject target, ProgramFeatures features)
    {
        for (var i = 0; i < target.PartCount; i++)
            if (target.Parts[i] is Renderer renderer)
                Prepare(renderer, features);
        foreach (var child in target.Transform.Kids)
            Prepare(child.Owner, features);
    }

    private static void Prepare(Renderer renderer, ProgramFeatures features)
    {
        if (renderer is MeshKind kind)
            Prepare(kind, features);
        else if (renderer.Slots is [{ } paint, ..])
            FirstDraws.Add(MaterialLook.Of(paint), features);
    }

    /// <summary>Adds the shaders for a mesh. Most meshes have flat faces and no joints; the others need different shaders.</summary>
    private static void Prepare(MeshKind renderer, ProgramFeatures features)
    {
        FirstDraws.Add(renderer, features);
        if (renderer.Mesh is { Joints.Length: > 0 } mesh)
        {
            if ((features & ProgramFeatures.Short) == 0)
                Add((ShaderKind.Universal, 0, ProgramFeatures.Depth | ProgramFeatures.Skinned));
            features |= ProgramFeatures.Skinned;
            if (GpuCopies.Of(mesh).IsFaceted)
                features |= ProgramFeatures.Faceted;
        }
        else if (renderer.Mesh is { VertexCount: > 0 })
        {
            return;
        }
        // A renderer without a mesh gets one during play, for example for tyre marks. That mesh is smooth, so prepare the shaders for
        // smooth meshes too.
        foreach (var material in renderer.Slots)
            Prepare(material, features);
    }

    private static void Prepare(Material? material, ProgramFeatures features)
    {
        foreach (var program in ProgramsOf(material, features))
            Add(program);
    }

    private static void Add((ShaderKind Kind, ulong Keywords, ProgramFeatures Features) program)
    {
        if (!ProgramStore.Has(program.Kind, program.Keywords, program.Features) && !Waiting.Contains(program))
            Waiting.Enqueue(program);
    }

    private static IEnumerable<(ShaderKind Kind, ulong Keywords, ProgramFeatures Features)> ProgramsOf(
        Material? material,
        ProgramFeatures features
    )
    {
        if (material == null)
            yield break;
        var look = MaterialLook.Of(material);
        if (look.Kind != ShaderKind.Universal)
        {
            yield return (look.Kind, 0, features & ProgramFeatures.Short);
            yield break;
        }
        features |= (look.TwoSided ? ProgramFeatures.TwoSided : 0) | (look.State.Blend == Blending.None ? ProgramFeatures.Solid : 0);
        yield return (look.Kind, look.Keywords, features);
        if (ProgramStore.Burnt(look.Keywords) is { } burnt)
            yield return (look.Kind, burnt, features);
    }
}
