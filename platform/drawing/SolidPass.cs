/*
 * Gathers the opaque meshes that a view sees into batches of equal neighbours, then draws each
 * batch with one call to the pen. It serves the camera and, when the Depth feature is set, the
 * shadow map, for which other rules decide what is left out and what may be joined. Collect fills
 * the batches and the stream of placements side by side, and a batch finds its copies there by
 * First and Count. The stream must be complete before Draw sends it. IsSeen is also used by
 * SoftPass.
 */
namespace Stage;

/// <summary>Draws the opaque objects that a camera sees. Those with the same mesh and material are drawn in one call.</summary>
internal sealed class SolidPass
{
    private struct Batch
    {
        public MeshKind Renderer;
        public Mesh Mesh;
        public Material Material;
        /// <summary>
        /// Kept here so that the next object can be compared without looking up the material again.
        /// </summary>
        public MaterialLook Look;
        public int Slot;
        public int First;
        public int Count;
        public bool Mirrored;
        public bool Alone;
    }

    /// <summary>In low quality, simple meshes replace detailed ones at this fraction of the usual distance.</summary>
    private const float PlainFarShare = 0.7f;

    private readonly DrawStream _stream = new();
    private Batch[] _batches = new Batch[256];
    private int _count;
    private bool _isPlain;

    public void Draw(in View view, ProgramFeatures features)
    {
        _isPlain = (features & ProgramFeatures.Short) != 0;
        Collect(view, (features & ProgramFeatures.Depth) != 0);
        if (_count == 0)
            return;
        _stream.Send();
        var pen = new MeshPen(_stream, features, view);
        for (var i = 0; i < _count; i++)
        {
            ref var batch = ref _batches[i];
            pen.Draw(batch.Renderer, batch.Mesh, batch.Material, batch.Slot, batch.Mirrored, batch.First, batch.Count);
        }
        Array.Clear(_batches, 0, _count);
    }

    private void Collect(in View view, bool shadows)
    {
        _stream.Clear();
        _count = 0;
        // Mirrored objects are drawn last, because their triangles are reversed and they can't be drawn in the same call as others.
        if (Collect(view, shadows, mirrored: false))
            Collect(view, shadows, mirrored: true);
        if (FirstDraws.Mesh(isSoft: false) is not { } first)
            return;
        first.Renderer.Place(first.Mesh);
        AddBatch(first.Renderer, first.Mesh, first.Material, first.Slot, alone: true);
        _stream.Add(default, default);
    }

    /// <summary>
    /// First is the present length of the stream, so the caller must add the placement of this
    /// object right afterwards. The returned reference holds only until the next call, which may
    /// replace the array.
    /// </summary>
    private ref Batch AddBatch(MeshKind renderer, Mesh mesh, Material material, int slot, bool alone)
    {
        if (_count == _batches.Length)
            Array.Resize(ref _batches, _count * 2);
        ref var batch = ref _batches[_count++];
        batch = new Batch
        {
            Renderer = renderer,
            Mesh = mesh,
            Material = material,
            Look = MaterialLook.Of(material),
            Slot = slot,
            First = _stream.Count,
            Count = 1,
            Alone = alone,
        };
        return ref batch;
    }

    /// <summary>
    /// Collects the visible objects that are mirrored, or those that are not. Returns true if there are also visible objects of the other
    /// kind.
    /// </summary>
    private bool Collect(in View view, bool shadows, bool mirrored)
    {
        var others = false;
        foreach (ref readonly var part in RenderWorld.Solids)
        {
            var renderer = part.Renderer;
            // A roof that is hidden from the camera still casts its shadow, because shadows ask
            // only for CastsShadow.
            if (
                !IsSeen(view, renderer, part.Mesh)
                || (shadows ? !renderer.CastsShadow : renderer.Roof?.HidesFrom(view.CameraPosition) == true)
            )
                continue;
            if (renderer.Placement.Mirrored != mirrored)
            {
                others = true;
                continue;
            }
            var alone = renderer is SkinnedMeshRenderer;
            var mesh = part.Mesh;
            // Shadows use the simple mesh at any distance. Otherwise, with FarFrom 50, it takes
            // over beyond 50 units, or beyond 35 in low quality. It is drawn with the slot number
            // of the detailed mesh, so its slots must correspond.
            if (
                mesh.Far is { } far
                && !renderer.HasOwnForm
                && (
                    shadows
                    || mesh.IsFarWhenPlain && _isPlain
                    || Vector3.Distance(view.CameraPosition, renderer.Placement.Bounds.Center)
                        > mesh.FarFrom * (_isPlain ? PlainFarShare : 1)
                )
            )
                mesh = far;
            var look = MaterialLook.Of(part.Material);
            if (_count > 0)
            {
                // Only the last batch can grow, since its placements must lie together in the
                // stream. How well objects join thus depends on the order of RenderWorld.Solids.
                // For shadows it is enough that both materials agree on being two-sided.
                ref var last = ref _batches[_count - 1];
                if (!alone && !last.Alone && last.Mirrored == mirrored && last.Slot == part.Slot
                    && ReferenceEquals(last.Mesh, mesh) && (shadows ? last.Look.TwoSided == look.TwoSided : last.Look.IsLike(look)))
                {
                    last.Count++;
                    _stream.Add(renderer.Placement, look.CopyTint);
                    continue;
                }
            }
            AddBatch(renderer, mesh, part.Material, part.Slot, alone).Mirrored = mirrored;
            _stream.Add(renderer.Placement, look.CopyTint);
        }
        return others;
    }

    /// <summary>
    /// Answers once per view number and remembers the result on the renderer, so a mesh with
    /// several slots is placed and tested only once. Placement is up to date only if the layer is
    /// in the mask, so callers check the answer before they read it.
    /// </summary>
    public static bool IsSeen(in View view, MeshKind renderer, Mesh mesh)
    {
        if (renderer.AskedBy == view.Number)
            return renderer.WasSeen;
        renderer.AskedBy = view.Number;
        if ((view.Mask & 1 << renderer.Owner.Layer) == 0)
            return renderer.WasSeen = false;
        renderer.Place(mesh);
        return renderer.WasSeen = view.Sees(renderer.Placement.Bounds);
    }
}
