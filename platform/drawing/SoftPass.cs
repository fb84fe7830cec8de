/*
 * Collects the visible transparent things of one view, sorts them by a packed number and turns
 * them into batches that are drawn in that order. Draw runs Gather, Write and Send in turn. Meshes
 * go through AddMesh into the instance stream, while other renderers get this pass in Paint and
 * add quads through Begin and Quad. Both share one batch list, so meshes and quads keep their
 * sorted order among each other. The arrays are reused between calls and only grow.
 */
namespace Stage;

/// <summary>
/// Draws everything transparent: sprites, particles, lines and faded meshes. They are sorted by distance for each camera.
/// </summary>
internal sealed class SoftPass
{
    private struct Item
    {
        public Renderer Renderer;
        public Mesh? Mesh;
        public Material? Material;
        public int Slot;
    }

    private struct Batch
    {
        public MeshKind? Renderer;
        public Mesh? Mesh;
        public Material? Material;
        public int Slot;
        public GpuTexture? Picture;
        public ShaderKind Kind;
        public bool Mask;
        /// <summary>
        /// For a mesh batch this is the index of its first placement in the stream, for a quad
        /// batch the index of its first quad. Count is in the same unit.
        /// </summary>
        public int First;
        public int Count;
    }

    private readonly DrawStream _stream = new();
    private Item[] _items = new Item[64];
    private ulong[] _keys = new ulong[64];
    private int _itemCount;
    private Batch[] _batches = new Batch[64];
    private int _batchCount;
    private SoftVertex[] _corners = new SoftVertex[4096];
    private int _quads;
    private GpuVertices? _vertices;
    private int _life;
    private View _view;
    /// <summary>
    /// Material of the item that Write is working on. Begin reads it, so painters need not pass it
    /// along.
    /// </summary>
    private Material? _material;

    public ref readonly View View => ref _view;

    public void Draw(in View view, ProgramFeatures features)
    {
        _view = view;
        Gather();
        // With nothing visible, a waiting entry in FirstDraws is still enough to go on, because
        // Write adds it to the batches itself.
        if (_itemCount == 0 && FirstDraws.Quad is null && FirstDraws.Mesh(isSoft: true) is null)
            return;
        _keys.AsSpan(0, _itemCount).Sort(_items.AsSpan(0, _itemCount));
        Write();
        if (_batchCount > 0)
            Send(features);
        // Drops the references so that the reused arrays do not keep renderers and meshes alive.
        // Clearing the batches also matters for Begin, which sets neither Mesh nor Count and
        // relies on finding them empty.
        Array.Clear(_items, 0, _itemCount);
        Array.Clear(_batches, 0, _batchCount);
    }

    private void Gather()
    {
        _itemCount = 0;
        // IsSeen has to come first, because it also updates the Placement whose centre is then
        // used for sorting.
        foreach (ref readonly var part in RenderWorld.SoftMeshes)
            if (SolidPass.IsSeen(_view, part.Renderer, part.Mesh))
                Add(part.Renderer, part.Mesh, part.Material, part.Slot, part.Renderer.Placement.Bounds.Center);
        var painters = RenderWorld.Painters;
        for (var i = 0; i < painters.Count; i++)
        {
            var renderer = painters[i];
            if ((_view.Mask & 1 << renderer.Owner.Layer) == 0 || renderer.IsPaintedElsewhere)
                continue;
            var bounds = renderer.Bounds;
            if (_view.Frustum.Sees(bounds))
                Add(renderer, null, renderer.Slots.Length > 0 ? renderer.Slots[0].OrNone() : null, 0, bounds.Center);
        }
    }

    private void Add(Renderer renderer, Mesh? mesh, Material? material, int slot, Vector3 at)
    {
        if (_itemCount == _items.Length)
        {
            Array.Resize(ref _items, _itemCount * 2);
            Array.Resize(ref _keys, _itemCount * 2);
        }
        // The key compares queue first, then sorting order, then additive blending, then distance.
        // Without a material the queue is 3000. Sorting order 0 becomes 32768, so negative orders
        // stay below it without a sign.
        var queue = (ulong)Math.Clamp(material?.DrawQueue ?? 3000, 0, 8191);
        var order = (ulong)Math.Clamp(renderer.SortingOrder + 32768, 0, 65535);
        var adds = material is not null && MaterialLook.Of(material).State.Blend == Blending.Additive ? 1UL : 0;
        // Builds a number for sorting, in which distant things come first. The bits of positive floats can be used for it, because they
        // have the same order as the floats.
        var distance = Math.Max(0, Vector3.Dot(at - _view.CameraPosition, _view.Forward));
        // Inverting makes far things small: distance 1 gives 0x301FFF and distance 2 gives
        // 0x2FFFFF, so the latter is drawn first. The shift leaves 22 bits, which fill the gap
        // between the additive bit and the index. Things behind the camera count as distance 0,
        // since the bits of negative floats would sort the other way.
        var far = ~BitConverter.SingleToUInt32Bits(distance) >> 10;
        // The lowest 12 bits hold the index, so that equal keys among the first 4096 items keep
        // the order in which they were gathered.
        _keys[_itemCount] = queue << 51 | order << 35 | adds << 34 | (ulong)far << 12 | (uint)_itemCount & 0xFFF;
        _items[_itemCount++] = new Item { Renderer = renderer, Mesh = mesh, Material = material, Slot = slot };
    }

    private void Write()
    {
        _stream.Clear();
        _batchCount = _quads = 0;
        for (var i = 0; i < _itemCount; i++)
        {
            ref var item = ref _items[i];
            _material = item.Material;
            if (item.Mesh is null)
            {
                item.Renderer.Paint(this, item.Material);
                continue;
            }
            var renderer = (MeshKind)item.Renderer;
            AddMesh(renderer, item.Mesh, item.Material!, item.Slot, renderer.Placement);
        }
        if (FirstDraws.Mesh(isSoft: true) is { } first)
            AddMesh(first.Renderer, first.Mesh, first.Material, first.Slot, default);
        if (FirstDraws.Quad is not { } look)
            return;
        Begin(look.Kind, GpuCopies.Of(look.Main));
        Quad(default, default, default, default, default, 0);
    }

    private void AddMesh(MeshKind renderer, Mesh mesh, Material material, int slot, in Placement place)
    {
        // Only the last batch is tried, because joining an earlier one would break the sorted
        // order. Three equal neighbours become one batch with Count 3, and their placements lie
        // next to each other in the stream.
        if (_batchCount > 0 && Continues(_batches[_batchCount - 1], renderer, mesh, material, slot))
        {
            _batches[_batchCount - 1].Count++;
            _stream.Add(place, MaterialLook.Of(material).CopyTint);
            return;
        }
        ref var batch = ref NewBatch();
        batch.Renderer = renderer;
        batch.Mesh = mesh;
        batch.Material = material;
        batch.Slot = slot;
        batch.First = _stream.Count;
        batch.Count = 1;
        _stream.Add(place, MaterialLook.Of(material).CopyTint);
    }

    /// <summary>
    /// Whether an object can be drawn in the same call as the previous one, because both have the same mesh and a similar material.
    /// </summary>
    private static bool Continues(in Batch last, MeshKind renderer, Mesh mesh, Material material, int slot) =>
        ReferenceEquals(last.Mesh, mesh) && last.Slot == slot && renderer is not SkinnedMeshRenderer
        && last.Renderer!.Placement.Mirrored == renderer.Placement.Mirrored
        && MaterialLook.Of(last.Material!).IsLike(MaterialLook.Of(material));

    /// <summary>
    /// The reference is good only until the next call, which may move the batches to a larger
    /// array.
    /// </summary>
    private ref Batch NewBatch()
    {
        if (_batchCount == _batches.Length)
            Array.Resize(ref _batches, _batchCount * 2);
        return ref _batches[_batchCount++];
    }

    /// <summary>Sets the shader and texture for the next quads.</summary>
    /// <param name="mask">Whether the red channel of the texture is used as opacity, as for letters.</param>
    public void Begin(ShaderKind kind, GpuTexture? picture, bool mask = false)
    {
        // Replaced before the comparison below, so that such a request can also continue a Picture
        // batch.
        if (kind is ShaderKind.Universal or ShaderKind.Sky)
            kind = ShaderKind.Picture;
        if (_batchCount > 0)
        {
            ref var last = ref _batches[_batchCount - 1];
            // The material matters only for rings, the one kind for which Send passes material
            // values to the program. Other quads share a batch whatever their materials are.
            if (last.Mesh is null && last.Kind == kind && last.Mask == mask && ReferenceEquals(last.Picture, picture)
                && (kind != ShaderKind.Ring || ReferenceEquals(last.Material, _material)))
                return;
        }
        ref var batch = ref NewBatch();
        batch.Kind = kind;
        batch.Picture = picture;
        batch.Mask = mask;
        batch.Material = _material;
        batch.First = _quads;
    }

    /// <summary>
    /// Adds a quad with four corners in world space. <paramref name="frame"/> selects a rectangle of the texture: X and Y are its lower
    /// left corner, Z and W its upper right one.
    /// </summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 frame, uint color) =>
        Quad(a, b, c, d, frame, color, color);

    /// <summary>Adds a quad whose first two corners have one colour and whose other two have another.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 frame, uint color, uint farColor)
    {
        // Room for 4096 corners lasts for 1024 quads, and the next one doubles it. The length
        // stays a multiple of four, so one doubling is enough.
        if ((_quads + 1) * 4 > _corners.Length)
            Array.Resize(ref _corners, _corners.Length * 2);
        var to = _corners.AsSpan(_quads++ * 4, 4);
        // The corners go round from the lower left of the frame over the upper left and upper
        // right to the lower right. So color belongs to the left edge of the picture and farColor
        // to the right one.
        to[0] = new SoftVertex { Position = a, Coordinates = new Vector2(frame.X, frame.Y), Color = color };
        to[1] = new SoftVertex { Position = b, Coordinates = new Vector2(frame.X, frame.W), Color = color };
        to[2] = new SoftVertex { Position = c, Coordinates = new Vector2(frame.Z, frame.W), Color = farColor };
        to[3] = new SoftVertex { Position = d, Coordinates = new Vector2(frame.Z, frame.Y), Color = farColor };
        // Counts the quad to the last batch, so Begin must come before the first quad of each
        // painter. After a mesh batch the count would otherwise go to that mesh.
        _batches[_batchCount - 1].Count++;
    }

    private void Send(ProgramFeatures features)
    {
        // The buffer belongs to one value of Gpu.Life and is made anew when that changes.
        if (_vertices is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _vertices = new GpuVertices(SoftVertex.Size, SoftVertex.Parts);
        }
        if (_quads > 0)
            _vertices.Write<SoftVertex>(_corners.AsSpan(0, _quads * 4));
        if (_stream.Count > 0)
            _stream.Send();
        var pen = new MeshPen(_stream, features, _view);
        for (var i = 0; i < _batchCount; i++)
        {
            ref var batch = ref _batches[i];
            if (batch.Mesh is not null)
            {
                pen.Draw(
                    batch.Renderer!,
                    batch.Mesh,
                    batch.Material!,
                    batch.Slot,
                    batch.Renderer!.Placement.Mirrored,
                    batch.First,
                    batch.Count
                );
                continue;
            }
            // This branch sets program, texture and state without telling the pen, so later meshes
            // start with a fresh one.
            pen = new MeshPen(_stream, features, _view);
            var program = ProgramStore.Get(batch.Kind, 0, (features & ProgramFeatures.Short) | (batch.Mask ? ProgramFeatures.Mask : 0));
            program.Program.Use();
            if (batch.Kind == ShaderKind.Ring && batch.Material is not null)
                program.SetMaterial(MaterialLook.Of(batch.Material).Values);
            (batch.Picture ?? GpuCopies.Of((Texture?)null)).Bind(MaterialProgram.MainUnit);
            // The blending of quads follows from their kind alone, not from the material.
            Gpu.SetState(new RenderState(batch.Kind == ShaderKind.Glow ? Blending.Additive : Blending.Alpha, DepthTest: true));
            _vertices.DrawQuads(batch.First, batch.Count);
        }
    }
}
