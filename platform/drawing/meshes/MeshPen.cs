namespace Stage;

/// <summary>
/// Draws meshes one after the other. Shader, textures and settings are only changed where they differ from those of the previous mesh.
/// </summary>
internal struct MeshPen(DrawStream places, ProgramFeatures features, View view)
{
    private readonly ProgramFeatures _features = features;
    private readonly bool _depthOnly = (features & ProgramFeatures.Depth) != 0;
    private MaterialProgram? _program;
    private ulong _keywords;
    private ProgramFeatures _programFeatures;
    private MaterialLook? _values;

    public void Draw(MeshKind renderer, Mesh mesh, Material material, int slot, bool mirrored, int first, int count)
    {
        var look = MaterialLook.Of(material);
        var joints = renderer.JointRows;
        var copy = renderer.OwnCopy ?? GpuCopies.Of(mesh);
        var features = _features;
        if (joints.Length > 0)
            features |= ProgramFeatures.Skinned;
        if (!_depthOnly)
        {
            if (look.TwoSided)
                features |= ProgramFeatures.TwoSided;
            if (look.State.Blend == Blending.None)
                features |= ProgramFeatures.Solid;
            if (copy.IsFaceted)
                features |= ProgramFeatures.Faceted;
        }
        if (_program is null || features != _programFeatures || !_depthOnly && look.Keywords != _keywords)
        {
            // Always uses the universal shader, because the others can't draw a mesh.
            _program = ProgramStore.Get(ShaderKind.Universal, look.Keywords, features);
            _program.Program.Use();
            _values = null;
            _programFeatures = features;
            _keywords = look.Keywords;
        }
        if (!_depthOnly && !ReferenceEquals(_values, look))
        {
            _values = look;
            _program.SetMaterial(look.Values);
            // The main texture is selected last, because copying a texture to the graphics card changes which one is selected there.
            if (look.BumpMap is not null)
                GpuCopies.Of(look.BumpMap).Bind(MaterialProgram.BumpsUnit);
            if (look.CubeMap is not null)
                GpuCopies.Of(look.CubeMap).Bind(MaterialProgram.CubeUnit);
            GpuCopies.Of(look.Main).Bind(MaterialProgram.MainUnit);
        }
        var state = _depthOnly
            ? new RenderState(Blending.None, true, true, look.TwoSided ? Culling.None : Culling.CounterClockwise)
            : look.State;
        if (state.Cull != Culling.None && mirrored != view.Mirrored)
            state = state with { Cull = Culling.Clockwise };
        Gpu.SetState(state);
        if (joints.Length > 0)
            _program.SetJoints(joints);
        copy.Bind();
        places.Bind();
        if (copy.Pieces is not { } pieces)
        {
            copy.Draw(slot, first, count);
            return;
        }
        for (var place = first; place < first + count; place++)
            pieces.Draw(copy, slot, place, places, view, backs: state.Cull == Culling.None);
    }
}
