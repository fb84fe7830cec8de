using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Copies of textures and meshes in the memory of the graphics card. They are made on first use, and freed when they have not been drawn
/// for a while.
/// </summary>
internal static class GpuCopies
{
    /// <summary>
    /// An unused copy is kept for this many seconds. Most players leave the result screen sooner, so the next level can use the copy
    /// again.
    /// </summary>
    private const double KeptSeconds = 60;

    /// <summary>How many objects are checked in each frame for meshes that are not on the graphics card yet.</summary>
    private const int LookedAt = 24;

    private static readonly List<Texture> Textures = [];
    private static readonly List<Mesh> Meshes = [];
    private static MeshVertex[] _vertices = new MeshVertex[1024];
    private static MeshVertex[] _shared = new MeshVertex[1024];
    private static uint[] _indices = new uint[1024];
    private static GpuTexture? _white;
    private static double _sweptAt;
    private static int _next;
    private static int _life;

    /// <summary>Returns the copy of a texture on the graphics card. Missing and destroyed textures are white.</summary>
    public static GpuTexture Of(Texture? texture)
    {
        Revive();
        if (texture == null)
            return White();
        if (texture is RenderTexture target)
            return target.Target?.Color ?? White();
        texture.LastDrawn = Time.RealNow;
        var repeat = texture.Wrap == TextureWrap.Repeat;
        var copy = texture.GpuCopy;
        if (copy is null || copy.Width != texture.Width || copy.Height != texture.Height)
        {
            if (copy is null)
                Textures.Add(texture);
            copy?.Dispose();
            texture.GpuCopy = copy = new GpuTexture(
                texture.Width, texture.Height, TextureKind.Color, texture.Smooth, repeat, texture.HasMips && texture.Smooth);
            texture.CopiedRevision = -1;
        }
        if (texture.CopiedRevision != texture.Revision)
        {
            copy.Write(0, 0, texture.Width, texture.Height, texture.Pixels);
            texture.CopiedRevision = texture.Revision;
        }
        copy.SetSampling(texture.Smooth, repeat);
        return copy;
    }

    private static GpuTexture White()
    {
        if (_white is not null)
            return _white;
        _white = new GpuTexture(1, 1);
        _white.Write<uint>(0, 0, 1, 1, [uint.MaxValue]);
        return _white;
    }

    public static GpuMesh Of(Mesh mesh)
    {
        Revive();
        mesh.LastDrawn = Time.RealNow;
        if (mesh.GpuCopy is { } copy && mesh.CopiedRevision == mesh.Revision)
            return copy;
        if (mesh.GpuCopy is null)
        {
            Meshes.Add(mesh);
            mesh.GpuCopy = new GpuMesh();
        }
        else
        {
            // Marks a mesh that changes during play. Its equal vertices are not merged, because doing that after each change would take too
            // long.
            mesh.GpuCopy.IsWrittenOften = true;
        }
        Write(mesh.GpuCopy, mesh, mesh.Vertices, mesh.Normals);
        mesh.CopiedRevision = mesh.Revision;
        return mesh.GpuCopy;
    }

    /// <summary>
    /// Copies one mesh per frame to the graphics card before it is first visible, so that no frame has to wait for many at once. Also keeps
    /// the copies of all meshes in the scene from being freed.
    /// </summary>
    public static void PrepareNext(ReadOnlySpan<RenderWorld.Part> parts)
    {
        for (var i = Math.Min(parts.Length, LookedAt); i > 0; i--)
        {
            _next = (_next + 1) % parts.Length;
            var mesh = parts[_next].Mesh;
            if (Prepare(mesh) || mesh.Far is { } far && Prepare(far))
                return;
        }
    }

    /// <summary>Copies a mesh to the graphics card. Returns false if it was there already.</summary>
    public static bool Prepare(Mesh mesh)
    {
        mesh.LastDrawn = Time.RealNow;
        // If the copy is outdated, it is updated when the mesh is next drawn.
        if (mesh.GpuCopy is not null)
            return false;
        Of(mesh);
        return true;
    }

    /// <summary>Copies a mesh to the graphics card, with these positions and normals in place of its own.</summary>
    public static void Write(GpuMesh copy, Mesh mesh, ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals)
    {
        var total = 0;
        var slots = copy.Slots(mesh.SlotCount);
        for (var slot = 0; slot < slots.Length; slot++)
        {
            var triangles = mesh.GetTriangles(slot);
            slots[slot] = (total, triangles.Length);
            if (total + triangles.Length > _indices.Length)
                Array.Resize(ref _indices, Math.Max(_indices.Length * 2, total + triangles.Length));
            // Replaces invalid indices with 0, so that the graphics card never reads beyond the mesh.
            for (var i = 0; i < triangles.Length; i++)
                _indices[total + i] = (uint)triangles[i] < (uint)positions.Length ? (uint)triangles[i] : 0;
            total += triangles.Length;
        }
        if (positions.Length == 0)
            total = 0;
        var indices = _indices.AsSpan(0, total);
        var hasJoints = mesh.Joints.Length == mesh.VertexCount && mesh.VertexCount > 0;
        copy.Pieces = copy.IsWrittenOften || hasJoints ? null : MeshPieces.Of(positions, indices, slots);
        var vertices = Pack(mesh, positions, normals);
        copy.IsFaceted = SharedCorners.IsFaceted(vertices, indices);
        // Merges equal vertices, unless the mesh has a skeleton or its vertices are written again later.
        if (copy.IsFaceted && !copy.IsWrittenOften && !hasJoints)
        {
            var count = SharedCorners.Find(vertices, indices, ref _shared);
            vertices = _shared.AsSpan(0, count);
        }
        copy.WriteVertices(vertices);
        copy.WriteIndices(indices);
        if (hasJoints)
            copy.WriteJoints(PackJoints(mesh.Joints));
    }

    /// <summary>Updates only the positions and normals of a mesh that is already on the graphics card.</summary>
    public static void WriteVertices(GpuMesh copy, Mesh mesh, ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals) =>
        copy.WriteVertices(Pack(mesh, positions, normals));

    private static ReadOnlySpan<MeshVertex> Pack(Mesh mesh, ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals)
    {
        if (positions.Length > _vertices.Length)
            _vertices = new MeshVertex[Math.Max(_vertices.Length * 2, positions.Length)];
        var colors = mesh.Colors;
        var coordinates = mesh.TextureCoordinates;
        for (var i = 0; i < positions.Length; i++)
        {
            ref var vertex = ref _vertices[i];
            vertex.Position = positions[i];
            vertex.Normal = MeshVertex.PackNormal(i < normals.Length ? normals[i] : Vector3.UnitY);
            vertex.Color = i < colors.Length ? Texture.Pack(colors[i]) : uint.MaxValue;
            vertex.Coordinates = i < coordinates.Length ? coordinates[i] : default;
        }
        return _vertices.AsSpan(0, positions.Length);
    }

    private static ulong[] PackJoints(JointWeights[] joints)
    {
        var result = new ulong[joints.Length];
        Span<byte> bytes = stackalloc byte[8];
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = joints[i];
            bytes[0] = (byte)joint.Joint0;
            bytes[1] = (byte)joint.Joint1;
            bytes[2] = (byte)joint.Joint2;
            bytes[3] = (byte)joint.Joint3;
            bytes[5] = Share(joint.Weight1);
            bytes[6] = Share(joint.Weight2);
            bytes[7] = Share(joint.Weight3);
            // The first weight takes up the rounding error, so that the weights add up to exactly 1. Otherwise, the mesh would shrink.
            bytes[4] = (byte)(255 - bytes[5] - bytes[6] - bytes[7]);
            result[i] = MemoryMarshal.Read<ulong>(bytes);
        }
        return result;

        static byte Share(float weight) => (byte)(Maths.Clamp01(weight) * 255);
    }

    public static void Free(Texture texture)
    {
        if (texture.GpuCopy is null)
            return;
        texture.GpuCopy.Dispose();
        texture.GpuCopy = null;
        Textures.Remove(texture);
    }

    public static void Free(Mesh mesh)
    {
        if (mesh.GpuCopy is null)
            return;
        mesh.GpuCopy.Dispose();
        mesh.GpuCopy = null;
        Meshes.Remove(mesh);
    }

    /// <summary>Frees copies that have not been used for a while. Must be called once per frame.</summary>
    public static void Sweep()
    {
        var now = Time.RealNow;
        if (now - _sweptAt < 1)
            return;
        _sweptAt = now;
        for (var i = Textures.Count - 1; i >= 0; i--)
            if (now - Textures[i].LastDrawn > KeptSeconds)
                Free(Textures[i]);
        for (var i = Meshes.Count - 1; i >= 0; i--)
            if (now - Meshes[i].LastDrawn > KeptSeconds)
                Free(Meshes[i]);
    }

    /// <summary>Forgets all copies if the graphics card has lost its memory, so that they are made again.</summary>
    private static void Revive()
    {
        if (_life == Gpu.Life)
            return;
        FreeAll();
        _white = null;
        _life = Gpu.Life;
    }

    public static void FreeAll()
    {
        while (Textures.Count > 0)
            Free(Textures[^1]);
        while (Meshes.Count > 0)
            Free(Meshes[^1]);
        _sweptAt = 0;
    }
}
