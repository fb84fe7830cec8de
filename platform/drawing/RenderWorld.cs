namespace Stage;

/// <summary>All objects that can be drawn. Opaque ones are kept in drawing order and sorted again only after a change.</summary>
internal static class RenderWorld
{
    /// <summary>The triangles of a mesh that have the same material. A mesh with several materials has several parts.</summary>
    public readonly record struct Part(MeshKind Renderer, Mesh Mesh, Material Material, int Slot)
    {
        /// <summary>Whether the part is transparent. These parts are drawn after all opaque ones, from far to near.</summary>
        public bool IsSoft => Material.DrawQueue > 2500;
    }

    private static readonly List<Renderer> Renderers = [];
    private static Part[] _solids = new Part[256];
    private static ulong[] _keys = new ulong[256];
    private static int _solidCount;
    private static Part[] _softMeshes = new Part[16];
    private static int _softMeshCount;
    private static readonly List<Renderer> QuadKinds = [];
    private static bool _changed = true;
    private static int _orderRevision;

    public static ReadOnlySpan<Part> Solids => _solids.AsSpan(0, _solidCount);

    public static ReadOnlySpan<Part> SoftMeshes => _softMeshes.AsSpan(0, _softMeshCount);

    /// <summary>The renderers of sprites, lines and particles.</summary>
    public static List<Renderer> Painters => QuadKinds;

    public static void Add(Renderer renderer)
    {
        renderer.WorldPlace = Renderers.Count;
        Renderers.Add(renderer);
        _changed = true;
    }

    public static void Remove(Renderer renderer)
    {
        var at = renderer.WorldPlace;
        if (at < 0 || at >= Renderers.Count || !ReferenceEquals(Renderers[at], renderer))
            return;
        var last = Renderers[^1];
        Renderers[at] = last;
        last.WorldPlace = at;
        Renderers.RemoveAt(Renderers.Count - 1);
        renderer.WorldPlace = -1;
        _changed = true;
    }

    /// <summary>Must be called when the materials or the mesh of a renderer have changed.</summary>
    public static void Changed() => _changed = true;

    public static void Sort()
    {
        if (!_changed && _orderRevision == Material.OrderRevision)
            return;
        _changed = false;
        _orderRevision = Material.OrderRevision;
        _solidCount = _softMeshCount = 0;
        QuadKinds.Clear();
        foreach (var renderer in Renderers)
        {
            if (renderer is not MeshKind kind)
            {
                QuadKinds.Add(renderer);
                continue;
            }
            if (kind.Mesh is not { } mesh)
                continue;
            var materials = renderer.Slots;
            for (var slot = 0; slot < materials.Length && slot < mesh.SlotCount; slot++)
                if (materials[slot].OrNone() is { } material)
                    Add(new Part(kind, mesh, material, slot));
        }
        _keys.AsSpan(0, _solidCount).Sort(_solids.AsSpan(0, _solidCount));
    }

    private static void Add(Part part)
    {
        var queue = part.Material.DrawQueue;
        if (part.IsSoft)
        {
            if (_softMeshCount == _softMeshes.Length)
                Array.Resize(ref _softMeshes, _softMeshCount * 2);
            _softMeshes[_softMeshCount++] = part;
            return;
        }
        if (_solidCount == _solids.Length)
        {
            Array.Resize(ref _solids, _solidCount * 2);
            Array.Resize(ref _keys, _solidCount * 2);
        }
        var program = (uint)HashCode.Combine(part.Material.Info.Kind, part.Material.Keywords, part.Material.TwoSided) & 0xFF;
        _keys[_solidCount] =
            (ulong)Math.Clamp(queue, 0, 4095) << 52
            | (ulong)program << 44
            | ((ulong)MaterialLook.Of(part.Material).Group & 0xFFFFF) << 24
            | ((ulong)part.Mesh.Number & 0xFFFFF) << 4
            | (uint)part.Slot & 0xF;
        _solids[_solidCount++] = part;
    }

    /// <summary>Clears the lists of what to draw. They are rebuilt for the next frame.</summary>
    public static void ForgetParts()
    {
        QuadKinds.Clear();
        Array.Clear(_solids);
        Array.Clear(_softMeshes);
        _solidCount = _softMeshCount = 0;
        _changed = true;
    }

    public static void Reset()
    {
        Renderers.Clear();
        ForgetParts();
    }
}
